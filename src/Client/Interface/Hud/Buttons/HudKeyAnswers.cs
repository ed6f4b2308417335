using Murvel.Client.Places;

namespace Murvel.Client.Interface;

/// <summary>Says why the key of a window does nothing here: its button isn't in the HUD.</summary>
public sealed class HudKeyAnswers : BattleHudPart
{
    /// <summary>Whoever has come so far has met them all.</summary>
    private const int LastLevel = 10;

    private static readonly ButtonName[] OfHome = [ButtonName.L2, ButtonName.Workshop, ButtonName.PutAll];

    private static readonly ButtonName[] OfLater =
        [ButtonName.Right, ButtonName.Codex, ButtonName.Shop, ButtonName.Ladders, ButtonName.Calendar, ButtonName.Clan, ButtonName.Chat];

    protected override void OnInit()
    {
        foreach (var name in OfHome)
            Answer(name, () => !Battle.IsHome ? "ui_hud_key_home" : null);
        foreach (var name in OfHome.Concat(OfLater))
            Answer(name, () => Player.BattlepassLevel < LastLevel ? "ui_hud_key_later" : null);
    }

    private void Answer(ButtonName name, Func<string?> findTerm)
    {
        var button = Manager.GamepadManager.GetButton(name);
        Listen(button, nameof(button.OnPressUnused), (OnPressGamepadButton)Explain);

        void Explain(ref bool handled)
        {
            if (handled || !BattleUi.IsInteractible || BattleUi.State != BattleUiState.Default || findTerm() is not { } term)
                return;
            handled = true;
            Refuse(term);
        }
    }
}
