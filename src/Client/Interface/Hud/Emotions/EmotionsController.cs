/*
 * Passes a pick from the wheel on to the hero's actions and, if the emotion has an answer, to
 * those of the pet. It owns the EmotionsButton: OnInit has to init it before listening, and
 * OnDispose disposes of it. The wheel's state stays in the button, which IsWheelOpen and
 * CloseWheel only pass on.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Plays the emotion that was picked on the wheel; the player's pet may answer it.</summary>
public sealed class EmotionsController : BattleHudPart
{
    /// <summary>Seconds.</summary>
    private const float PetReactionTime = 1;

    [Authored] private EmotionsButton _button;

    public bool IsWheelOpen => _button.IsOpen;

    /// <returns>False when it wasn't open.</returns>
    public bool CloseWheel() => _button.TryClose();

    protected override void OnInit()
    {
        _button.Init(Manager, Battle);
        Listen(_button, nameof(EmotionsButton.OnSelect), Play);
    }

    protected override void OnDispose() => _button.Dispose();

    private void Play(EmotionView emotion)
    {
        // Leaves before stealth, auto mode or the D-pad is touched, so a dropped pick changes
        // nothing.
        if (IsHeroHeld)
            return;
        Hero.States.Stealth.Deactivate();
        BattleUi.ResetAutoMode();
        Hero.Actions.Add(new EmotionAction(Hero, emotion.Id, emotion.Time, World));
        BattleUi.Container.DpadController.Supress();
        // A null or empty PetEmotionId means no answer. Otherwise it has to be a key of
        // EmotionViews, from which the answer's time is read.
        if (emotion.PetEmotionId is { Length: > 0 } answer && Player.Pets.Pets.PetCharacter is { } pet)
        {
            pet.DelayAction(PetReactionTime).BlockUi = false;
            pet.Actions.Add(new EmotionAction(pet, answer, References.EmotionViews[answer].Time, World));
            World.WorldEventBus.SendPetEmotionAction(answer);
        }

        if (emotion.Id == "speech")
            Manager.DialogsManager.Get<SpeechDialogController>()?.Show();
    }
}
