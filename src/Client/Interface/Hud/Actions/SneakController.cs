/*
 * Connects the stealth button with the hero's stealth state. Press only asks the state to change;
 * the two pictures follow State.Changed, so they also stay right when something else switches
 * stealth.
 */
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Places;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Switches stealth on and off.</summary>
public sealed class SneakController : BattleHudPart
{
    [Authored] private Image _activeSprite;
    [Authored] private Image _inactiveSprite;
    [Authored] private Button _button;

    public void SetInteractable(bool interactable) => _button.Interactable = interactable;

    public void Press()
    {
        if (IsHeroBusy)
            return;
        var stealth = Hero.States.Stealth;
        // Leaving stealth is always allowed here; only entering it can be refused because of
        // watchers.
        if (stealth.Activated || !IsWatched())
            stealth.Set(!stealth.Activated);
        else
            Refuse("ui_notify_stealth_in_agro");
    }

    protected override void OnInit()
    {
        Listen(Hero.States.Stealth, nameof(State.Changed), (State stealth) => SetActive(stealth.Activated));
        Listen(_button, nameof(Button.Clicked), Press);
        SetActive(Hero.States.Stealth.Activated);
    }

    private void SetActive(bool active)
    {
        (_activeSprite.Enabled, _inactiveSprite.Enabled) = (active, !active);
        // Also runs from OnInit if the hero is already in stealth.
        if (active)
            BattleUi.ResetAutoMode();
    }

    /// <summary>
    /// True if the player's description has the rule switched on and at least one living,
    /// non-friendly character that has spotted the player stands within the radius, its edge
    /// included. With the rule off, nobody is looked at.
    /// </summary>
    private bool IsWatched() =>
        Player.Description.DisableStealthInAgro && Battle.Location.Characters.GetValues().Any(other =>
            other is { IsPlayer: false, IsDead: false, SpottedPlayer: true } && Hero.GetRelationTo(other).Attitude != Attitude.Friendly
            && Vector3.Distance(other.Position, Hero.Position) <= Player.Description.DisableStealthInAgroRadius);
}
