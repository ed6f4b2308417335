/*
 * Draws the fury of the InvasionModel as a ring and explains it in a tooltip. Changes of fury,
 * state or hero level lead to Refresh, which settles first whether the icon is wanted and draws
 * only while its owner is switched on. SetVisible brings in a condition from outside and then
 * refreshes, as the ring may have missed changes while hidden.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Interface;
using Murvel.Model.Places;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>A ring that fills as the wild's anger at the player's home grows.</summary>
public sealed class InvasionHudIconController : HudPart, ITooltipInfoProvider, ITooltipShowHandler
{
    [Authored] private UiAnimator _animator;
    [Authored] private Image _progress;

    private InvasionModel Invasion => Player.Invasion;

    /// <summary>
    /// Overrides the fury: the ring is full and the tooltip drops the causes for a single
    /// description.
    /// </summary>
    private bool IsDue => Invasion.IsUnderAttack || Invasion.IsReadyForPreparation;

    public void SetVisible(bool isVisible)
    {
        SetAllowed(isVisible);
        Refresh();
    }

    public ITooltipModel? GetTooltipModel()
    {
        const string title = "ui_invasion_hud_tooltip_title";
        if (IsDue)
            return TooltipModel.BuildFromTermText(title, "ui_invasion_hud_tooltip_description", World);
        var causes = $"{"ui_invasion_anger_description_1".ToLocalized()}\n{"ui_invasion_anger_description_2".ToLocalized()}";
        return TooltipModel.BuildFromText(title.ToLocalized(), World, causes, "ui_invasion_anger_description_3".ToLocalized());
    }

    public void OnTooltipShown() => Manager.SoundManager.PlayClickSound();

    protected override void OnInit()
    {
        Listen(Invasion, nameof(Invasion.OnFuryChanged), OnFuryChanged);
        Listen(Invasion, nameof(Invasion.OnStateChanged), Refresh);
        Listen(Hero, nameof(CharacterModel.OnLevelChanged), (int _, int _) => Refresh());
        Refresh();
    }

    private void OnFuryChanged()
    {
        _animator.SetTrigger("Increase");
        Refresh();
    }

    private void Refresh()
    {
        SetWanted(Invasion is { IsFeatureEnabled: true, IsUnlocked: true });
        // The ring keeps its old fill while switched off, until a later Refresh finds it on.
        if (!Owner.ActiveSelf)
            return;
        if (Invasion is { IsReadyForPreparation: true, IsHome: false })
            _animator.SetTrigger("Maximum");
        // A maximum below 1 counts as 1, so a fury of 0 with a maximum of 0 gives 0 and not a
        // division by zero.
        _progress.FillAmount = IsDue ? 1 : (float)(Invasion.CurrentFury / Math.Max(1, Invasion.GetMaxFury()));
    }
}
