/*
 * Supplies the status bar with conditions that come from the hero's status effects: one class for
 * the slot of an effect type, one for the healing of an item. Neither keeps a result. The look,
 * the text and the seconds are worked out from the hero's effects at each request, and the
 * subscriptions tell the bar when to ask again.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>Whatever is in the slot of one type of status effect, under that type's sign; of several the last to end.</summary>
public sealed class StatusEffectStatusBarItem(StatusEffectTypeDescription type, World world) : StatusBarItem(world)
{
    /// <summary>
    /// Null while the slot is empty, as MaxBy gives null for an empty sequence of objects. A
    /// continuous effect counts as infinite, so it wins over one with 30 seconds left.
    /// </summary>
    private StatusEffect? Effect => Hero.StatusEffects.Effects.Where(IsShown).MaxBy(SecondsLeft);

    protected override StatusBarItemViewDescription? Current => Effect switch
    {
        null => null,
        SlowdownStatusEffect { IsRoot: true } => World.References.StatusEffectTypes["perk_root"].StatusBarItemView,
        _ => type.StatusBarItemView,
    };

    public override void Subscribe(Subscriptions events, Action changed)
    {
        events.Add(Hero.StatusEffects, nameof(StatusEffectsModel.OnStatusEffectAdded), OnChanged);
        events.Add(Hero.StatusEffects, nameof(StatusEffectsModel.OnStatusEffectRemoved), OnChanged);

        void OnChanged(StatusEffect effect)
        {
            if (IsShown(effect))
                changed();
        }
    }

    protected override (string, double) Explain(StatusBarItemViewDescription view)
    {
        // A remaining damage of 12.4 is told as 12. A slowdown of 0.3 reads 70 in a view that is
        // both inverse and in percent: (1 - 0.3) * 100.
        var text = Effect switch
        {
            DamageOverTimeStatusEffect bleeding => view.Description.ToLocalized(MathF.Round(bleeding.RemainingAmount)),
            SpeedLossStatusEffect slowdown => Describe(view, slowdown.AmountForView),
            _ => view.Description.ToLocalized(),
        };
        return (text, Effect is { } effect ? SecondsLeft(effect) : 0);
    }

    private static double SecondsLeft(StatusEffect effect) => effect.IsContinuous ? double.PositiveInfinity : effect.RemainingTime;

    /// <summary>
    /// Slots are compared, not types: an effect of another type in the same slot appears here as
    /// well.
    /// </summary>
    private bool IsShown(StatusEffect effect) => effect.TypeDescription.Slot == type.Slot;
}

/// <summary>The healing that an item still has to give.</summary>
public sealed class RegenerationStatusBarItem(World world) : StatusBarItem(world)
{
    protected override StatusBarItemViewDescription? Current =>
        Hero.StatusEffects.HasHealItemRegenEffect ? World.References.StatusEffectTypes["health_regeneration"].StatusBarItemView : null;

    public override void Subscribe(Subscriptions events, Action changed)
    {
        events.Add(Hero.StatusEffects, nameof(StatusEffectsModel.RegenEffectAdded), changed);
        events.Add(Hero.StatusEffects, nameof(StatusEffectsModel.RegenEffectRemoved), changed);
    }

    protected override (string, double) Explain(StatusBarItemViewDescription view) => (
        view.Description.ToLocalized(Hero.CalculateAppliedHeal(Hero.StatusEffects.CalculateRemainingRegenAmountFromHealItem())),
        Hero.StatusEffects.CalculateRemainingRegenTimeFromHealItem());
}
