/*
 * Holds what the timers about the home share: subclasses supply the fill, the known text and the
 * tooltip's terms, and this base replaces them when the player is not near home.
 */
using Murvel.Model.Core;
using Murvel.Model.Interface;

namespace Murvel.Client.Interface;

/// <summary>Base of round timers about the workers at home, of whom little is known from afar.</summary>
public abstract class HomeRoundTimeStrategy(World world) : IRoundTimerStrategy
{
    public virtual bool IsPaused => false;

    public virtual bool IsWarning => false;

    public bool IsDisabled => !world.GlobalMapMovement.IsNearHomeLocation;

    protected World World => world;

    protected bool HasWorkers => world.Player.Pets.PetWorkers.WorkersList.Count > 0;

    /// <summary>Terms.</summary>
    protected abstract (string Header, string Description) Tooltip { get; }

    public abstract float GetFillAmount();

    /// <summary>
    /// Being away hides the text only if there are no workers; with workers the known text stays,
    /// though the timer counts as disabled.
    /// </summary>
    public string GetText() => IsDisabled && !HasWorkers ? "ui_pet_console_feed_timer_unknown".ToLocalized() : GetKnownText();

    /// <summary>
    /// Distance alone decides here, so the tooltip can say unavailable while the text still shows a
    /// value.
    /// </summary>
    public ITooltipModel? GetTooltipModel() => IsDisabled
        ? TooltipModel.BuildFromTermText(
            "ui_console_afk_unavailable_tooltip_title", "ui_console_afk_unavailable_tooltip_description", world)
        : TooltipModel.BuildFromTermText(Tooltip.Header, Tooltip.Description, world);

    protected abstract string GetKnownText();
}
