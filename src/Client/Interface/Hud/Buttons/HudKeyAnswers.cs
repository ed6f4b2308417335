using Murvel.Client.Places;

namespace Murvel.Client.Interface;

/// <summary>Answers keys whose buttons aren't in the HUD at the moment.</summary>
public sealed class HudKeyAnswers : BattleHudPart
{
    /// <summary>Whoever has come so far has met them all.</summary>
    private const int LastLevel = 10;

    private static readonly ButtonName[] OfHome = [ButtonName.L2, ButtonName.Workshop, ButtonName.PutAll];

    private static readonly ButtonName[] OfLater =
        [ButtonName.Right, ButtonName.Codex, ButtonName.Shop, ButtonName.Ladders, ButtonName.Calendar, ButtonName.Clan, ButtonName.Chat];

    protected override void OnInit()
    {
        var hud = BattleUi.Container.MainUiController.Container;
        foreach (var name in OfHome)
            Answer(name, () => !Battle.IsHome ? "ui_hud_key_home" : null);
        PassOn(ButtonName.L3, hud.CatchBallButtonController, hud.CatchBallButtonController.PressUnseen);
        PassOn(ButtonName.R1, hud.SneakController, hud.SneakController.Press);
        Answer(ButtonName.Right, () => Player.Pets.Pets.AllPets.Count == 0 ? "ui_hud_key_pets" : null);
        foreach (var name in OfHome.Concat(OfLater))
            Answer(name, () => Player.BattlepassLevel < LastLevel ? "ui_hud_key_later" : null);
    }

    private void Answer(ButtonName name, Func<string?> findTerm) => Take(name, () =>
    {
        if (findTerm() is not { } term)
            return false;
        Refuse(term);
        return true;
    });

    /// <summary>The keys of buttons that stay away at home work all the same.</summary>
    private void PassOn(ButtonName name, HudPart part, Action press) => Take(name, () =>
    {
        if (!part.IsKnown)
            return false;
        press();
        return true;
    });

    private void Take(ButtonName name, Func<bool> tryAnswer)
    {
        var button = Manager.GamepadManager.GetButton(name);
        Listen(button, nameof(button.OnPressUnused), (OnPressGamepadButton)OnPress);

        void OnPress(ref bool handled) =>
            handled = handled || (BattleUi is { IsInteractible: true, State: BattleUiState.Default } && tryAnswer());
    }
}
