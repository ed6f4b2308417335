/*
 * Loads a world with running quests and achievements, then sends events that match none of the
 * quests added here. The test world is made with the design fixture before the constructor body
 * runs, as property initialisers come first; the body can therefore add quests by the ids that the
 * fixture defines. The cat and the herb reward are made once and serve each later round of events.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;

namespace Murvel.Worlds;

/// <summary>A player in the middle of the game, with a season, 30 running quests and 60 unfinished achievements.</summary>
public sealed class BusyWorld
{
    /// <summary>
    /// The remainder of n by 5 picks the entry, counted from zero: busy_7 gets finish_craft, busy_5
    /// and busy_30 get gather.
    /// </summary>
    private const string Design = """
        {
          "quest_subjects": {
            "busy_${n}": {
              "$for": { "n": "1..30" },
              "$let": {
                "kinds": [
                  { "type": "gather", "stack_ids": ["mur_resourse_primary_wood_3"] },
                  { "type": "collect_stacks", "stack_ids": ["mur_resourse_primary_ore_3"], "autocomplete_has_in_storage": true },
                  { "type": "finish_craft", "stack_ids": ["mur_tools_axe_3"] },
                  { "type": "kill_mobs", "avatar_ids": ["mur_avatar_boss_3"] },
                  { "type": "use_item", "stack_ids": ["mur_consumable_heal_tonic_3"] },
                ],
                "kind": "${kinds[n % 5]}",
              },
              "$with": "kind",
            },
          },
          "quests": { "busy_${n}": { "$for": { "n": "1..30" }, "version": "1.0.0", "subjects": ["busy_${n}"] } },
          "achievements": {
            "busy_${n}": {
              "$for": { "n": "1..30" },
              "subject": "${['woodcutter', 'carpenter', 'pin_puller', 'field_medic', 'beachcomber'][n % 5]}", "stages": [{ "amount": 10 }],
            },
          },
        }
        """;

    private const string Herb = "mur_consumable_primary_herb_1";

    private readonly CharacterModel _cat;
    private readonly IRewardResult _herbs =
        new CompositeRewardResult("composite", [new LimitedInventoryStackRewardResult("limited", Herb, 2, 0)]);

    public BusyWorld()
    {
        Test.SetStoryLevel(25);
        Test.StartBattle();
        // The ids have to stay within the fixture's range, 1 to 30.
        for (int n = 1; n <= 30; n++)
            Test.World.QuestSystem.TryCreateAndAddQuest($"busy_{n}", replaceExisting: false);
        Test.Advance(2);
        _cat = Test.Spawn("mur_avatar_murvel_37_cat_1");
    }

    public TestWorld Test { get; } = new(Design);

    /// <summary>Five events that many listen to and none counts.</summary>
    public void SendUnwantedEvents()
    {
        // Each event has its kind of quest listening but names something else, such as
        // mur_tools_axe_1 where mur_tools_axe_3 is asked for.
        var bus = Test.World.WorldEventBus;
        bus.SendGather(Test.Character, "herb", _herbs);
        bus.Sendloot(Herb, 2);
        bus.SendCraftCompleted("mur_tools_axe_1", 1);
        bus.SendKill(_cat, null, "player");
        bus.SendItemUse("mur_tools_spyglass_1");
    }
}
