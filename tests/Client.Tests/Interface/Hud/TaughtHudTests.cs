/*
 * Checks which HUD parts a player gets to see as the tutorial quests go by. Each test puts the
 * world into a certain story state by removing, adding or completing quests, lets time pass and
 * reads whether the owners of the HUD parts are active. Game.Scope.Enter comes before each batch
 * of such direct changes. What was opened once has to survive later quests, a restart and a
 * journey.
 */
using Murvel.Client.Interface;
using Murvel.Platform.Objects;

namespace Murvel.Client.Tests.Interface;

public sealed class TaughtHudTests
{
    /// <summary>
    /// Each quest brings its part of the HUD, and what came before stays, also after a restart. The builder waits until the player is where they
    /// can build.
    /// </summary>
    [Fact]
    public void LessonsOpenTheHudStepByStep()
    {
        using var play = PlaySession.AtHome(options: new() { Tutorial = true });
        Assert.Equal(["auto", "craft", "emotions"], Start("story_t1_intro"));
        Assert.Equal(["auto", "craft", "backpack", "attack", "emotions"], Start("story_t1_fallenship"));
        play.PutAt(new(-30, 0, 4));
        Assert.Equal(["auto", "craft", "backpack", "attack", "dice", "emotions"], Start("story_t1_obstacle"));
        play.PutAt(new(-10, 0, 1));
        // No quest has started since the last check; only the player has moved, and that alone
        // brings the builder.
        Assert.Equal(["auto", "craft", "backpack", "attack", "builder", "dice", "emotions"], Seen());
        Assert.Equal(["auto", "craft", "backpack", "attack", "builder", "dice", "emotions"], Start("story_t1_firststep"));
        Assert.Equal(["auto", "craft", "backpack", "attack", "builder", "dice", "emotions"], Start("tutorial_t1_armor"));
        Assert.Equal(["auto", "craft", "backpack", "attack", "builder", "murvels", "dice", "emotions"], Start("tutorial_t1_murcatch"));
        play.Restart();
        // Nothing is started between the restart and this check, so the list has to come from what
        // was saved.
        Assert.Equal(["auto", "craft", "backpack", "attack", "builder", "murvels", "dice", "emotions"], Seen());
        Assert.Equal(["auto", "craft", "backpack", "attack", "builder", "murvels", "dice", "codex", "emotions"], Start("story_t1_fair"));
        Assert.Equal(["auto", "craft", "backpack", "attack", "builder", "murvels", "dice", "codex", "emotions"], Start("tutorial_t1_arena"));

        string[] Start(string quest)
        {
            play.Game.Scope.Enter();
            // The list is copied first, because removing quests while walking the live collection
            // could break the loop. With the old quests gone, the new one alone decides what is
            // added.
            foreach (var active in play.World.QuestSystem.GetActiveQuests().ToList())
                play.World.QuestSystem.RemoveQuestWithData(active.Description.Id);
            play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_" + quest, replaceExisting: true);
            return Seen();
        }

        string[] Seen()
        {
            // One second lets the HUD react to the change. The names come out in the order of the
            // table below, not in the order of unlocking, so a new part can appear in the middle
            // of an expected list. The shop is in the table although no list expects it, and would
            // fail the comparison if it showed up too early.
            var hud = play.Pass(1).Hud;
            (string Name, HudPart Part)[] parts =
            [
                ("auto", hud.AutoUseController), ("craft", hud.CraftHudButton), ("backpack", hud.StatsHudButton), ("attack", hud.AttackController),
                ("builder", hud.BuilderButtonContoller), ("murvels", hud.PetConsoleHudButton), ("dice", hud.CatchBallButtonController),
                ("shop", hud.ShopV2HudButton), ("codex", hud.CodexHudButtonController), ("emotions", hud.EmotionsController),
            ];
            return [.. parts.Where(static part => part.Part.Owner.ActiveSelf).Select(static part => part.Name)];
        }
    }

    [Fact]
    public void TheFirstValleyBeginsWithWhatWasTaughtAtHome()
    {
        using var play = PlaySession.AtHome(options: new() { Tutorial = true });
        play.Game.Scope.Enter();
        foreach (var active in play.World.QuestSystem.GetActiveQuests().ToList())
            play.World.QuestSystem.RemoveQuestWithData(active.Description.Id);
        play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_firststep", replaceExisting: true);

        // Which is done on arrival.
        play.Pass(1).Travel("home_to_field").Pass(0.3);
        // The backpack button, taught before this quest, is there after the journey, while the
        // shop and the VIP status stay hidden.
        Assert.Equal((false, false, true), (play.Hud.ShopV2HudButton.Owner.ActiveSelf, play.Hud.VipStatus.Owner.ActiveSelf, play.Hud.StatsHudButton.Owner.ActiveSelf));
    }

    /// <summary>The Log gives the first one on page 20, which the next chapter brings.</summary>
    [Fact]
    public void WhatATicketUnlocksShowsOnceTheFirstPinIsOut()
    {
        using var play = PlaySession.AtHome(static world => world.SetStoryLevel(12), new PlayOptions { Tutorial = true });
        play.Game.Scope.Enter();
        // The quest is completed step by step before anything is removed, so that its lessons
        // count as learned when the game restarts.
        foreach (var step in play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_fair", replaceExisting: true)!.Subjects)
            step.SetComplete();
        play.Pass(4).Game.Scope.Enter();
        foreach (var active in play.World.QuestSystem.GetActiveQuests().ToList())
            play.World.QuestSystem.RemoveQuestWithData(active.Description.Id);
        play.Restart().Pass(3);
        // Taken after the restart and used by the checks that follow, as there is no further
        // restart or journey.
        var hud = play.Hud;
        Assert.Equal((false, false, false), (hud.VipStatus.Owner.ActiveSelf, hud.VipPutAllButtonController.Owner.ActiveSelf, hud.ShopV2HudButton.Owner.ActiveSelf));

        play.Game.Scope.Enter();
        play.World.BattlepassSystem.BattlepassStory.BattlepassModel.GainLevel(7, new("test", ""));
        // The levels gained open the shop but neither of the two VIP parts, which still wait for
        // the pin.
        Assert.Equal((false, false), (play.Pass(3).Hud.VipStatus.Owner.ActiveSelf, hud.VipPutAllButtonController.Owner.ActiveSelf));
        // The arena, with which the lessons end, is behind them by that page.
        Assert.True(hud.ShopV2HudButton.Owner.ActiveSelf);

        play.Game.Scope.Enter();
        var benchmark = play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_voltaskden", replaceExisting: true)!;
        // Only the pin step is completed, not the whole quest, and it has to bring both VIP parts
        // within 10 seconds.
        benchmark.GetSubject("mur_quest_story_t1_voltaskden_subject_pin")!.SetComplete();
        play.Until(() => hud.VipStatus.Owner.ActiveSelf && hud.VipPutAllButtonController.Owner.ActiveSelf, 10);
    }
}
