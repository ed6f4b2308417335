using Murvel.Client.Company;
using Murvel.Client.Places;
using Murvel.Model.Company;
using Murvel.Model.Home;
using Murvel.Platform.Input;
using Murvel.Shared.Network.Clans.Building;

namespace Murvel.Client.Tests.Company;

public sealed class ClanGroundsTests
{
    [Fact]
    public void MembersBuildFromWhatTheyBringAndHoldThePosts()
    {
        using var play = PlaySession.InMidGame();
        play.FoundClan().Travel("home_to_clan").Picture("clan-grounds");
        play.RaiseClanBuilding("hq");
        play.StandAt(play.Nearest<BuildingModuleController>()).Press(Key.E).Window<BuildingModuleDialogPanel>();
        play.Picture("clan-module").Game.DialogsManager.CloseAllDialogs();

        play.Game.ClanBuilderManager.GetOrCreateConsole()
            .BuildBuilding(new BuilderGridPosition(31, 23), 0, play.References.Buildings["clan_watchtower_0"], allowPayFromInbox: false);
        play.RaiseClanBuilding("watchtower");
        play.StandAt(play.Nearest<DefenceSlotController>()).Press(Key.E).Window<DefenceSlotDialog>();
        play.Picture("clan-post").Click("assignButton");

        var slot = play.ClanBuilding("watchtower").DefenceSlots["post_1"];
        play.UntilDone(() => slot.HasCharacter).Pass(1).Picture("clan-post-held").Game.DialogsManager.CloseAllDialogs();
        play.Pass(2).Picture("clan-tower");
        Assert.Contains(play.Battle.Characters.Keys, character => character.MemberUid == play.Game.ClanManager.MyClan!.PlayerUid);
        play.Press(Key.Digit9).Pass(0.5).Picture("clan-list");
        Assert.True(play.Shows("Watchtower"));
        play.Game.DialogsManager.CloseAllDialogs();
    }

    [Fact]
    public void TheBestClansFlyTheirFlagsAtTheFair()
    {
        using var play = PlaySession.InMidGame();
        play.FoundClan("Tea at Four").Travel("home_to_fair");
        var monument = play.Nearest<TopClansMonumentController>();
        play.UntilDone(() => play.Game.LadderManager.TopClansLadderModel is { Records.Count: 1 }).StandAt(monument).Pass(1).Picture("clan-monument");
        Assert.Equal(1, play.Battle.SpriteRenderController.TextureCount);

        play.Press(Key.E).Window<LadderTopClansDialog>();
        Assert.True(play.Picture("clan-best").Shows("Tea at Four"));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void EveryBuildingHasAViewWithWhatBelongsToIt(int tier)
    {
        using var play = PlaySession.InMidGame();
        play.FoundClan();
        string[] kinds = ["hq", "gold_mine", "watchtower", "power_plant", "canteen"];
        var states = kinds.Select((kind, at) => new BuildingState { Index = $"b{at}", Id = $"clan_{kind}_{tier}", X = 14 + 7 * (at % 3), Y = 12 + 6 * (at / 3) });
        new ClanBuilderMerger(play.ClanGrounds!, play.World).MergeServerState(new() { Buildings = states.ToDictionary(state => state.Index!) });

        play.Travel("home_to_clan").StandAt(play.Nearest<ClanBuildingController>(view => view.ClanBuilding!.Description.SubType == "watchtower"));
        play.Pass(1).Picture($"clan-buildings-{tier}");

        var views = play.All<ClanBuildingController>().Where(view => view.ClanBuilding!.Description.Tier == tier).ToList();
        Assert.Equal(kinds.Length, views.Count);
        Assert.All(views, view =>
        {
            Assert.Equal(view.ClanBuilding!.Modules.Count, view.Owner.Down<BuildingModuleController>().Count);
            Assert.Equal(view.ClanBuilding.DefenceSlots.Count, view.Owner.Down<DefenceSlotController>().Count);
        });
    }
}
