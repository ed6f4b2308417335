/*
 * Walks once through the first lessons and notes in flags what the HUD shows while the toggles of
 * HudButtonsPanel are switched on. Look runs inside the game: it starts a film and skips it,
 * strikes with the second button, chooses a pet, and then looks for the quest widget, the pet's
 * works and a banner. The flags start as false and the searches for the film's button, the blow
 * and the banner are limited, so what does not come in time fails an assertion after the game has
 * closed.
 */
using System.Collections;
using Murvel.Client.Characters;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Platform.Routines;
using Murvel.Platform.Ui;
using Murvel.Tools.Panels;
using Murvel.Tools.Playing;

namespace Murvel.Tools.Tests.Playing;

/// <summary>This needs a screen, be it a virtual one.</summary>
[Collection("window")]
public sealed class HudButtonsPanelTests
{
    private bool _hasSecondButton;
    private bool _showsQuest;
    private bool _hasChosen;
    private bool _hasBanner;
    private bool _showsWorks;
    private bool _struck;
    private bool _couldSkip;
    private bool _wasSkipped;

    [Fact]
    public void ASecondButtonStrikesAndFilmsCanBeSkippedInTheFirstLessons()
    {
        using var developerGame = new DeveloperGame { Route = DeveloperGame.FindRoute("ring"), IsInFirstLessons = true };
        developerGame.Play(game => Look(game));

        // Compared as one tuple, so that a failure shows which of the four flags is wrong.
        Assert.Equal((true, true, true, true), (_hasSecondButton, _struck, _couldSkip, _wasSkipped));
        Assert.True(_showsQuest && _hasChosen && _hasBanner && _showsWorks);
    }

    private IEnumerator Look(GameManager game)
    {
        var panel = new HudButtonsPanel(game);
        var host = RuntimeCheatsHost.Create(game.Stage, [panel], panel);
        yield return game.UntilPlaying();

        var (battle, hud) = (game.BattleController!, game.BattleController!.BattleUiController.Container);
        new BehaviourShow(game).Play(BehaviourExample.ReadAll().Single(static example => example.Name == "skipping"));
        // Inactive objects are searched too, because the button may still be hidden when the film
        // has only just been started. Its ActiveInTree then tells when it can be pressed, tried 20
        // times at half a second, thus for about 10 seconds.
        var skip = hud.SkipCutsceneController.Owner.Down<Button>(inactive: true)[0];
        for (var tries = 0; tries < 20 && !_couldSkip; tries++)
        {
            yield return Wait.RealSeconds(0.5f);
            _couldSkip = skip.Owner.ActiveInTree;
        }

        skip.OnSubmit();
        yield return Wait.RealSeconds(1);
        _wasSkipped = battle.CameraSystemController.CurrentCamera == battle.CameraSystemController.LocationCamera;

        // The toggles are addressed by their place in the panel, here and below, so a new order in
        // HudButtonsPanel changes what this routine switches on.
        host.Owner.Down<Toggle>()[0].IsOn = true;
        yield return Wait.RealSeconds(0.5f);
        var second = hud.Owner.Down<DoubleAttackController>().SingleOrDefault();
        _hasSecondButton = second is not null;
        second?.OnPointerDown(new PointerEvent());
        // Looks once a frame, for at most 60 frames, because an action may be over before a longer
        // pause ends.
        for (var frame = 0; frame < 60 && !_struck; frame++)
        {
            _struck = battle.Player.Character.Actions.Peek() is not null;
            yield return null;
        }

        var pets = game.RunningPlayer.Pets.Pets.AllPets;
        // Counted before the toggles are switched on, so that the choice below must add exactly
        // one pet.
        var before = pets.Count;
        (host.Owner.Down<Toggle>()[1].IsOn, host.Owner.Down<Toggle>()[2].IsOn) = (true, true);
        yield return Wait.RealSeconds(0.5f);
        var confirm = hud.Owner.Down<CustomizationAcceptButton>()[0];
        // The accept button has a tooltip as long as nothing is chosen. The choice counts only if
        // that tooltip was there before and is gone afterwards.
        var isAsked = confirm.GetTooltipModel() is not null;
        hud.Owner.Down<CustomizationPetToggle>()[1].Owner.Down<Toggle>()[0].IsOn = true;
        confirm.Button.OnSubmit();
        _hasChosen = isAsked && confirm.GetTooltipModel() is null && pets.Count == before + 1;
        _showsQuest = hud.Owner.Down<QuestsSideWidget>().Count == 1;

        (host.Owner.Down<Toggle>()[4].IsOn, host.Owner.Down<Toggle>().Last().IsOn) = (true, true);
        yield return Wait.RealSeconds(0.5f);
        _showsWorks = hud.Owner.Down<AnimatedPetSkillController>().Exists(static work => work.Owner.Find("raisedMark")!.ActiveInTree);
        game.RunningWorld.QuestSystem.TryCreateAndAddQuest("mur_quest_side_stowage", replaceExisting: true);
        for (var tries = 0; tries < 20 && !_hasBanner; tries++)
        {
            yield return Wait.RealSeconds(0.25f);
            _hasBanner = hud.BattleNotificationController.Owner.Down<NotifyView>().Count > 0;
        }

        game.CloseApp();
    }
}
