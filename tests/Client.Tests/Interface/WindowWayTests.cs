/*
 * Walks through a table of ways in one running game and checks that each leads to its window. The
 * ways are grouped by route, so that each location is travelled to once. Go uses the target or
 * key, clicks the named buttons in turn and waits for the window; Escape then has to close
 * everything. Faults are collected and reported together at the end, so one broken way does not
 * hide the others.
 */
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;
using Murvel.Playing.Visits;

namespace Murvel.Client.Tests.Interface;

/// <summary>Windows are opened where a player finds them: at a building, a person, a key or a button of another window.</summary>
public sealed class WindowWayTests
{
    /// <summary>
    /// The rows of a location run in this order in the same game, so what one changes the next will
    /// meet. Both rows for dovecote_1 click nothing and yet await different windows, so their order
    /// matters. Button texts have to match exactly, numbers included: "Waters 2 of 2 fields"
    /// depends on the fields that the game in its middle has.
    /// </summary>
    private static readonly Way[] Ways =
    [
        new("home_teleport", "storage_chest_3", "loot"),
        new("home_teleport", "storage_wood_2", "warehouse"),
        new("home_teleport", "production_woodworkbench_1", "craft"),
        new("home_teleport", "production_woodworkbench_1", "collection_upgrade", "Upgrade"),
        new("home_teleport", "workshop_equipworkbench_3", "workbench_augmentation", "Modules"),
        new("home_teleport", "workshop_repairshop_2", "repair_workbench"),
        new("home_teleport", "workshop_recycler_2", "recycle_workbench"),
        new("home_teleport", "production_well_1", "fields_list", "Waters 2 of 2 fields", "To the fields"),
        new("home_teleport", "production_well_1", "workbenches", "Waters 2 of 2 fields", "To the fields", "Production"),
        new("home_teleport", "functional_generator_4", "electricity_generator"),
        new("home_teleport", "building_wagon_1", "wagon"),
        new("home_teleport", "funcitonal_nexus", "nexus"),
        new("home_teleport", "idle_wood_0", "collection"),
        new("home_teleport", "shed_cow_0", "collection"),
        new("home_teleport", "collection_rain_gauge_0", "reward_building_reward", "What it gives"),
        new("home_teleport", "rain_gauge_1", "reward_building"),
        new("home_teleport", "rain_gauge_1", "reward_building_collection_upgrade", "Upgrade"),
        new("home_teleport", "personal_tent_1", "show_message_notify"),
        new("home_teleport", "quest_board_1", "battlepass"),
        new("home_teleport", "dovecote_1", "dovecote"),
        new("home_teleport", "dovecote_1", "trader"),
        new("home_teleport", "functional_incubator_2", "incubator"),
        new("home_teleport", "workshop_feeder_3", "pet_feeder"),
        new("home_teleport", "house_fire_3", "murvel_house"),
        new("home_teleport", "house_fire_3", "pet_enclosure_leave", "Kindlefawn", "Let go"),
        new("home_teleport", "functional_merger_1", "pet_merge"),
        new("home_teleport", "functional_merger_1", "pet_leveling", "Training"),
        new("home_teleport", "functional_merger_1", "pet_recycling", "Release"),
        new("home_teleport", "functional_merger_1", "codex_book_info", "Puddlepup", "Open codex"),
        new("home_teleport", Key.P, "pet_recycle_confirm", "Loamlick", "Release"),
        new("home_teleport", Key.Slash, "cooking_dex"),
        new("home_teleport", Key.Slash, "achievements", "Medals"),
        new("home_teleport", Key.Comma, "avatar_fight_class_info", "Loamlick", "Brawler"),
        new("home_teleport", Key.Tab, "technology", "Research"),
        new("home_teleport", Key.Tab, "mastery_ability_tree", "Mastery"),
        new("home_teleport", Key.K, "battlepass_double_dialog", "Almanac", "200"),
        new("home_teleport", Key.K, "battlepass_buy_level_rewards", "Almanac", "Buy pages", "All rewards"),

        new("home_to_field", "wheel_miller", "fortune_wheel"),
        new("home_to_field", "pot_jam", "xmas_pot"),
        new("home_to_field", "npc_trader", "trader"),
        new("home_to_field", "npc_gunsmith", "gunsmith"),

        new("forest_to_lake", "npc_ring_maker", "jeweler"),
        new("forest_to_lake", "npc_barber", "customization"),
        new("forest_to_lake", "npc_barber", "rename", "Rename"),
        new("forest_to_lake", "npc_captain", "steamship_captain_informer"),

        new("home_to_fair", "fixture_postbox", "postbox"),
        new("home_to_fair", "fixture_scoreboard", "leaderboard"),
        new("home_to_fair", "fixture_clan_monument", "ladder_top_clans"),
        new("home_to_fair", "fixture_ticket_booth", "shop_v2_vip_pack"),
        new("home_to_fair", "npc_banker", "shop_v2"),
        new("home_to_fair", "npc_fbo_hamster", "trader"),
        new("home_to_fair", "npc_stave", "shop_v2_points_pack"),
        new("home_to_fair", "wheel_fair", "multi_fortune_wheel"),
    ];

    [Fact]
    public void EachIsOpenedFromItsPlaceAndEscapeLeadsBack()
    {
        // Sets up what the ways need before the play begins: buildings beside the nexus and a
        // message that is due at once. A new way to a building that is not there needs an entry
        // here too.
        using var play = PlaySession.InMidGame(static test =>
        {
            foreach (string id in (string[])["building_wagon_1", "building_functional_generator_4", "collection_workshop_shed_cow_0", "collection_rain_gauge_0"])
                test.PlaceNearNexus("mur_" + id);
            test.Player.DovecoteModel.ScheduleMessage("sprit_cave", test.Clock.Now, forceShow: true);
        });
        var faults = new List<string>();
        // GroupBy keeps locations and rows in the order in which they first appear.
        foreach (var place in Ways.GroupBy(static way => way.Route))
        {
            play.Travel(place.Key);
            foreach (var way in place)
            {
                try
                {
                    Go(play, way);
                    // A window may lie on top of others, as behind a row of buttons, so Escape
                    // gets up to four tries, each with time to close. Having none left is the
                    // actual check.
                    for (var step = 0; step < 4 && play.TopWindow is not null; step++)
                        play.Press(Key.Escape).Pass(0.5);
                    Assert.Null(play.TopWindow);
                }
                catch (Exception error) when (error is PlayException or Xunit.Sdk.XunitException)
                {
                    // Only a failed step or check is noted; any other exception ends the test. The
                    // window now on top is named, since it often tells where the way went wrong.
                    faults.Add($"{way}, but {play.TopWindow?.DialogId ?? "nothing"} is open: {error.Message}");
                    // The next way has to begin with no window open, or its key or use would go to
                    // the one left over.
                    WindowVisit.CloseAll(play);
                }
            }
        }

        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    private static void Go(PlaySession play, Way way)
    {
        // A way has either a key or a target. The target is only a part of the id: "shed_cow_0"
        // finds mur_collection_workshop_shed_cow_0, and of several matches the nearest is used.
        // Things without an id are passed over.
        if (way.Key is { } key)
            play.Press(key);
        else
            play.OpenAt(play.Nearest<IUseTargetController>(thing => thing.UseTargetId?.Contains(way.Target!, StringComparison.Ordinal) == true));

        // The pause before each click gives the window that the step before has opened time to
        // appear and fill.
        foreach (var words in way.Buttons)
            play.Pass(0.6).Click(FindButton(play, words));
        // Other windows may show on the way there, so it waits until the awaited one is on top
        // instead of checking once.
        play.Until(() => play.TopWindow?.DialogId == way.Window, 8, way.Window).Pass(0.6).Picture("way_" + way.Window);
    }

    /// <summary>The last one that says so: the tabs along the top come first, and may have the same name.</summary>
    private static Button FindButton(PlaySession play, string words)
    {
        // Under a modal window only its own buttons count; otherwise the whole game is searched,
        // the HUD included. Hidden buttons and disabled texts do not match.
        var buttons = play.TopWindow is ModalDialogController modal ? modal.Owner.Down<Button>() : play.All<Button>();
        return buttons.LastOrDefault(button => button.Owner.ActiveInTree && button.Owner.Down<Text>().Exists(text => text.Enabled && text.Value == words))
            ?? throw new PlayException($"No button says '{words}'.");
    }

    /// <param name="Route">Leads to the location.</param>
    /// <param name="Target">Part of the id of what is used there; none where a key does it.</param>
    /// <param name="Buttons">What the buttons say that are clicked then, one after the other.</param>
    private sealed record Way(string Route, string? Target, Key? Key, string Window, string[] Buttons)
    {
        /// <summary>
        /// This constructor leaves Key null and the next one Target; Go relies on exactly one of
        /// them being set.
        /// </summary>
        public Way(string route, string target, string window, params string[] buttons) : this(route, target, null, window, buttons)
        {
        }

        public Way(string route, Key key, string window, params string[] buttons) : this(route, null, key, window, buttons)
        {
        }

        /// <summary>
        /// Names the way in the list of faults, for example "home_teleport, K &gt; Almanac &gt; 200
        /// &gt; battlepass_double_dialog".
        /// </summary>
        public override string ToString() => $"{Route}, {Target ?? Key.ToString()} > {string.Join(" > ", [.. Buttons, Window])}";
    }
}
