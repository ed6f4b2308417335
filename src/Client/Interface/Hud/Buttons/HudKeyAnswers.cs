using Murvel.Client.Places;

namespace Murvel.Client.Interface;

/// <summary>Answers keys whose buttons aren't in the HUD at the moment.</summary>
public sealed class HudKeyAnswers : BattleHudPart
{
    private static readonly ButtonName[] OfHome = [ButtonName.L2, ButtonName.Workshop, ButtonName.PutAll];

    private static readonly ButtonName[] OfLater =
        [ButtonName.L1, ButtonName.L3, ButtonName.Right, ButtonName.Codex, ButtonName.Shop, ButtonName.Ladders, ButtonName.Calendar, ButtonName.Clan, ButtonName.Chat];

    protected override void OnInit()
    {
        foreach (var name in OfHome)
            Answer(name, () => !Battle.IsHome ? "ui_hud_key_home" : null);
        Answer(ButtonName.Right, () => Player.Pets.Pets.AllPets.Count == 0 ? "ui_hud_key_pets" : null);
        foreach (var name in OfHome.Concat(OfLater))
            Answer(name, () => Player.IsInFirstChapter ? "ui_hud_key_later" : null);
    }

    private void Answer(ButtonName name, Func<string?> findTerm)
    {
        var button = Manager.GamepadManager.GetButton(name);
        Listen(button, nameof(button.OnPressUnused), (OnPressGamepadButton)OnPress);

        void OnPress(ref bool handled)
        {
            if (handled || BattleUi is not { IsInteractible: true, State: BattleUiState.Default } || findTerm() is not { } term)
                return;
            Refuse(term);
            handled = true;
        }
    }
}
