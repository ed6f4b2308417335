/*
 * Checks how a new player meets the HUD piece by piece. Each test starts at home with the tutorial
 * on, makes sure that a button or line is absent, brings about the event that calls for it, and
 * waits until it shows. The lines are recognised by their localized text or their term, the
 * buttons by IsSeen. The check for absence has to come before the event, or a part that was there
 * all along would pass.
 */
using System.Numerics;
using Murvel.Client.Interface;
using Murvel.Client.Pets;
using Murvel.Client.Story;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Input;
using Murvel.Platform.Objects;
using Murvel.Platform.Ui;

namespace Murvel.Client.Tests.Interface;

public class HudIntroductionTests
{
    [Fact]
    public void AButtonComesWhenItIsFirstOfUseWithALineAndStays()
    {
        using var play = PlaySession.AtHome(options: new() { Tutorial = true });
        Component[] later = [play.Hud.AutoUseController, play.Hud.SneakController, play.Hud.CodexHudButtonController, play.Hud.PetConsoleHudButton];
        Assert.DoesNotContain(later, IsSeen);
        // The key works before its button has come: the book opens while the codex button is still
        // hidden.
        Assert.IsType<CodexBookDialog>(play.Pass(2).Press(Key.J).Pass(0.8).TopWindow);
        play.Press(Key.Escape).Pass(1);

        for (var i = 0; i < 150; i++)
            play.World.WorldEventBus.SendGather(play.Character, "tree_1", new StaticResourceRewardResult("", "", 1));
        play.Until(() => play.Shows("tutorial_new_auto".ToLocalized()), 60).Picture("hud_new_button");
        // Gathering brings out its own button only; the other three must stay hidden.
        Assert.Equal([play.Hud.AutoUseController], later.Where(IsSeen));
        play.Until(() => !play.Shows("tutorial_new_auto".ToLocalized()));

        // A button once introduced has to survive a restart, and one not yet introduced must not
        // slip in with it.
        play.Restart().Pass(1);
        Assert.True(IsSeen(play.Hud.AutoUseController));
        Assert.False(IsSeen(play.Hud.SneakController));
    }

    [Fact]
    public void TheDodgeComesOnTheFirstMarkedGroundAndThenKeepsItsPlace()
    {
        using var play = PlaySession.AtHome(options: new() { Tutorial = true }).InTheOpen().ClearPlot();
        var (pets, abilities, dodge) = (play.Player.Pets, play.Battle.PetController.Abilities, play.Hud.DodgeButton);
        // Select is lazy, so pets are added one preset after another until the first that heals.
        // Those before it stay with the player as well, and the presets after it are never added.
        var pet = play.References.PetsPresets.Values.Select(preset => pets.Pets.AddPetFromTutorialInitial(preset, null))
            .First(static pet => pet.MurvelAbility?.Description is HealMurvelAbilityDescription);
        pets.PetPocket.TrySetInPocketAndCurrentPet(pet);
        pets.Pets.SpawnPet(pet);
        Assert.False(IsSeen(play.Pass(1).Hud.DodgeButton));

        var enemy = play.Spawn("mur_avatar_machine_tripod", new Vector3(2, 0, 0), level: 3).Model;
        // This blow of 1 is there to start the fight, which the wait for the combat state below
        // relies on.
        enemy.Hit(new HitParams { Damage = 1, Attacker = play.Character });
        play.Until(() => play.Player.IsCombatState(), 9).BattleUi.ConversationController.Begin("charge_packed");
        play.Until(() => abilities.IsOnMark, 30).Pass(0.5).Picture("hud_dodge");
        Assert.True(IsSeen(dodge) && IsSeen(play.Hud.PetAbilityButton));
        play.Until(() => play.Shows("tutorial_new_slip".ToLocalized()), 1);
        var place = ((Rect)dodge.Transform).ScreenArea();

        // Without the enemy the fight ends and the pet's ability button goes. The dodge must
        // neither go with it nor move into the gap, so its area is compared with the one taken
        // during the fight.
        play.Battle.Location.RemoveLocationObject(enemy);
        play.Until(() => !IsSeen(play.Hud.PetAbilityButton), 9);
        Assert.Equal((true, place), (IsSeen(dodge), ((Rect)dodge.Transform).ScreenArea()));
    }

    [Fact]
    public void WhoeverIsAskedToSneakIsShownHow()
    {
        using var play = PlaySession.AtHome(options: new() { Tutorial = true }).Travel("home_to_field");
        // Being away from home for a while is not enough to bring the button; the quest added next
        // is what calls for it.
        Assert.False(IsSeen(play.Pass(20).Hud.SneakController));
        play.Game.Scope.Enter();
        play.World.QuestSystem.TryCreateAndAddQuest("mur_quest_story_t1_mill", replaceExisting: true);
        play.Until(() => play.Shows("tutorial_new_sneak".ToLocalized()), 60).Picture("hud_sneak").Press(Key.C);
        Assert.True(play.Character.States.Stealth.Activated);
    }

    [Fact]
    public void WhoeverIsHurtAwayFromHomeReadsWhatHealsBesideTheBar()
    {
        using var play = PlaySession.AtHome(options: new() { Tutorial = true }).Travel("home_to_field");
        Assert.False(play.Pass(20).Shows("tutorial_new_health".ToLocalized()));
        // Half of the maximum counts as hurt enough for the line, which did not show at the health
        // the player arrived with.
        play.Character.Stats.Health.Set(play.Character.Stats.Health.Maximum / 2);
        play.Until(() => play.Shows("tutorial_new_health".ToLocalized()), 60).Frames(2).Picture("hud_health_line");

        var line = play.Game.UiManager.TutorialHighlightRoot.Down<TutorialUiText>().Single(static bubble => bubble.IsSeen);
        // The parent of the text is measured, as the plate behind the words could cover a
        // neighbour even where the letters don't.
        var words = ((Rect)line.Owner.Down<Text>().Single().Owner.Parent!.Transform).ScreenArea();
        Component[] others = [play.Hud.HealthController, play.Hud.BuffsUiController, play.Hud.MinimapController, .. play.All<SettingsController>()];
        Assert.DoesNotContain(others, other => !((Rect)other.Transform).ScreenArea().Clip(words).IsEmpty);
    }

    [Fact]
    public void ALineThatSpeechCutsShortComesBackAfterIt()
    {
        using var play = PlaySession.AtHome(options: new() { Tutorial = true });
        play.InTheOpen().Until(IsLineSeen, 60).Pass(7).Picture("hud_zoom_line");
        play.BattleUi.ConversationController.Begin("charge_packed");

        play.Until(() => play.Shows("charge_packed_1".ToLocalized()), 5).Pass(0.5);
        Assert.False(IsLineSeen());
        // Nothing is pressed in between: the conversation has to run out and the line return by
        // itself.
        play.Until(IsLineSeen, 15);

        bool IsLineSeen() => play.Game.UiManager.TutorialHighlightRoot.Down<TutorialUiText>().Any(static line => line is { IsSeen: true, Term: "tutorial_new_zoom" });
    }

    /// <summary>
    /// Asks for the whole tree, so a part that is switched on below a hidden parent counts as not
    /// seen.
    /// </summary>
    private static bool IsSeen(Component part) => part.Owner.ActiveInTree;
}
