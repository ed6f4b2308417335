/*
 * Sets up the clan windows in known states, so that each visit shows the same made-up data. The
 * social visits begin with LeaveClan or FoundClan, then change the clan manager's lists and call
 * ShowAnew to have a panel draw them. The visits to the grounds go through Build, which places the
 * buildings before a window on one of them opens. A visit doesn't count on another having run
 * before it.
 */
using Murvel.Client.Company;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Model.Company;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;
using Murvel.Shared.Extensions;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.Building;
using ClanIconData = Murvel.Shared.Data.ClanIconData;
using ClanInfoData = Murvel.Shared.Data.ClanInfoData;

namespace Murvel.Playing.Visits;

/// <summary>The windows of clans and of their grounds.</summary>
internal static class ClanVisits
{
    /// <summary>
    /// Describe indexes this directly, so its argument must stay between 0 and 7.
    /// </summary>
    private static readonly string[] Names =
        ["High Pressure", "The Odd Socks", "Bramble & Sons", "Isobar Irregulars", "Warm Front", "Murvel Society", "Cloudbreakers", "Tea at Four"];

    private static readonly string[] People = ["Marlin", "Bracken", "Squall", "Juniper", "Wren", "Odo's Hat", "Tansy"];

    /// <summary>
    /// Figures fall with the index to give the list a clear order. For 7 that is a score of 5200 -
    /// 4480 = 720, an income of 25, one member of eight and division 1 + 7 % 3 = 2. The leaders'
    /// names wrap round, as there are only seven.
    /// </summary>
    private static ClanInfoData Describe(int at) => new()
    {
        ClanUid = $"clan{at}", ClanName = new() { Value = Names[at] }, LeaderName = new() { Value = People[at % People.Length] },
        WelcomeMessage = new() { Value = "We dig by day and argue by night. Bring a spoon." }, Language = "en",
        Score = 5200 - 640 * at, GoldIncome = 60 - 5 * at, MembersCount = 8 - at, MaxMembersCount = 8, ClanDivision = 1 + at % 3,
        IconData = new() { FlagId = at, FlagColorId = at % 6, EmblemId = at, EmblemColorId = at % 4 },
    };

    /// <summary>
    /// Hiding first makes the panel go through Show again, so it picks up data changed while it was
    /// open.
    /// </summary>
    private static void ShowAnew(ClanPanelState panel)
    {
        panel.Hide();
        panel.Show();
    }

    /// <summary>Opens the window as somebody without a clan sees it.</summary>
    private static void LeaveClan(PlaySession play)
    {
        play.OpenClans();
        // Nothing to leave, and the window is already open as it should be.
        if (play.Game.ClanManager.MyClan is null)
            return;
        play.Ask(done => play.Game.ClanManager.LeaveClan(done, null));
        // The tabs are shown again after leaving, since the window was opened while there still
        // was a clan.
        play.All<ClanTabsController>()[0].Show();
    }

    [Visit("clans_social")]
    private static void Search(PlaySession play)
    {
        LeaveClan(play);
        var found = play.Game.ClanManager.Clans;
        // A search is made first and its results are then replaced, so the panel shows the eight
        // described clans and nothing from the server.
        play.Ask(done => play.Game.ClanManager.SearchClan("", "any", done, null));
        found.Clear();
        found.AddRange(Enumerable.Range(0, Names.Length).Select(at => new ClanModel(Describe(at), play.World)));
        ShowAnew(play.All<SearchClanPanel>()[0]);
    }

    [Visit("clans_social.create")]
    private static void Create(PlaySession play)
    {
        // Founding a clan is for somebody who has none, so any present one is left first.
        LeaveClan(play);
        play.All<ClanTabsController>()[0].SelectTab(ClanTabType.CreateClan);
    }

    [Visit("clans_social.own")]
    private static void Own(PlaySession play)
    {
        play.FoundClan().OpenClans();
        var clans = play.Game.ClanManager;
        // Fills the clan up to five members: beside the founder alone, all four are added. A clan
        // that already has five from an earlier visit gets no more.
        for (var at = 0; at < 4 && clans.MyClan!.GetMembers().Count < 5; at++)
        {
            // For the four, levels run from 31 down to 28 and commitment from 420 down to 150,
            // with every other one online. The join time is ten days back, 864,000 seconds.
            clans.MyClan.AddMember(new ClanMemberModel(new()
            {
                Uid = $"m{at}", UserName = new() { Value = People[at] }, Level = 31 - at, Role = (int)ClanRole.Member, IsOnline = at % 2 == 0,
                Commitment = 420 - 90 * at, CommitmentForLastWeek = 380, JoinTs = play.Game.TsNow.Now - 864_000, LocationID = "home",
                PersonalMessage = new() { Value = "Gone fishing." },
            }));
        }

        // Added only to an empty list, so a repeated visit doesn't show the same candidate twice.
        if (clans.Candidates.Count == 0)
            clans.Candidates.Add(new ClanCandidateModel(new() { RequestId = "r1", UserName = new() { Value = People[5] }, Level = 24, Role = (int)ClanRole.Candidate }));
        play.All<ClanTabsController>()[0].SelectTab(ClanTabType.MyClan);
        ShowAnew(play.All<MyClanPanel>()[0]);
    }

    [Visit("clans_social.edit")]
    private static void Edit(PlaySession play)
    {
        play.FoundClan().OpenClans();
        play.All<ClanTabsController>()[0].SelectTab(ClanTabType.SearchClan);

        // Only a search in its language, or in any, finds the own clan.
        play.All<LanguageSelectionController>()[0].SelectLanguage("any");
        // Emptied so that clans left by another visit don't stand in for a fresh result.
        play.Game.ClanManager.Clans.Clear();
        ShowAnew(play.All<SearchClanPanel>()[0]);
        // The button comes with the own clan's entry, which may take the search some time, hence
        // the wait before the click.
        play.UntilDone(() => play.All<Button>().Exists(button => button.Owner.Name == "editClanButton")).Pass(0.5).Click("editClanButton");
    }

    [Visit("ladder_top_clans")]
    private static void TopClans(PlaySession play) => play.Game.DialogsManager.Get<LadderTopClansDialog>()!.Show();

    /// <summary>The grounds with a building of each kind, of the second tier.</summary>
    private static LocationModel Build(PlaySession play)
    {
        // The grounds belong to a clan, so one has to exist before they are read.
        play.FoundClan();
        var location = play.ClanGrounds!;
        string[] kinds = ["hq", "gold_mine", "watchtower", "power_plant", "canteen"];
        // Three to a row, 6 apart: "hq" at (22, 22), "gold_mine" at (28, 22), "watchtower" at (34,
        // 22), then "power_plant" at (22, 28) and "canteen" at (28, 28). Only the watchtower gets
        // defence slots, which Posts and Post rely on.
        var states = kinds.Select((kind, at) => new BuildingState
        {
            Index = at == 0 ? "1" : $"b{at}", Id = $"clan_{kind}_2", X = 22 + 6 * (at % 3), Y = 22 + 6 * (at / 3), BuildingRevision = 2,
            DefenceSlots = kind == "watchtower" ? new() { ["post_1"] = new() { Id = "clan_melee" }, ["post_2"] = new() { Id = "clan_range" } } : [],
        });
        // Goes in the way a server state would. The indexes "1" and "b1" to "b4" are the keys and
        // must differ, or ToDictionary throws.
        new ClanBuilderMerger(location, play.World).MergeServerState(new() { Buildings = states.ToDictionary(static state => state.Index!) });
        // Comes after the merge, so that the bonuses are worked out with the new buildings in
        // place.
        play.Player.ClanBuildingPassiveBonuses.CacheBonuses(location);
        return location;
    }

    /// <summary>
    /// The kind must be one that Build places, and the slot one of that building's modules.
    /// </summary>
    private static void ShowModule(PlaySession play, string kind, string slot)
    {
        var location = Build(play);
        var building = play.ClanBuilding(kind);
        play.Open(new BuildingModuleDialogPanelContext(building.Modules[slot], location, building, isTooFar: false));
    }

    [Visit("clan_buildings")]
    private static void Buildings(PlaySession play)
    {
        // The dialog's context carries only an id, so the buildings have to be on the grounds
        // before it opens.
        Build(play);
        play.Open(new DialogContext(ClanBuildingsListDialogController.Id));
    }

    [Visit("clan_building")]
    private static void Building(PlaySession play)
    {
        var location = Build(play);
        play.Open(new ClanBuildingDialogPanelContext(location, play.ClanBuilding("hq"), isTooFar: false));
    }

    [Visit("clan_building.upgrade")]
    private static void Upgrade(PlaySession play)
    {
        // Opens the headquarters' window by the plain visit, then switches it over.
        Building(play);
        play.Click("collectionToggle");
    }

    [Visit("clan_building.posts")]
    private static void Posts(PlaySession play)
    {
        var location = Build(play);
        play.Open(new ClanBuildingDialogPanelContext(location, play.ClanBuilding("watchtower"), isTooFar: false)).Click("defenceToggle");
    }

    [Visit("furniture_module")]
    private static void Safe(PlaySession play) => ShowModule(play, "hq", "safe");

    [Visit("furniture_module.storage")]
    private static void Storage(PlaySession play) => ShowModule(play, "gold_mine", "storage");

    [Visit("furniture_module.fuel")]
    private static void Kettle(PlaySession play) => ShowModule(play, "canteen", "kettle");

    [Visit("furniture_module.pastime")]
    private static void Telescope(PlaySession play) => ShowModule(play, "watchtower", "telescope");

    [Visit("defence_slot")]
    private static void Post(PlaySession play)
    {
        var location = Build(play);
        var tower = play.ClanBuilding("watchtower");
        // "post_1" is the slot that Build fills with "clan_melee", so the window shows a post that
        // is taken.
        play.Open(new DefenceSlotDialogContext(tower.DefenceSlots["post_1"], location, tower));
    }
}
