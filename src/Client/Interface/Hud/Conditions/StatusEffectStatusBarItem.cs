using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>The status effect that holds the slot of one type.</summary>
public sealed class StatusEffectStatusBarItem(string typeId, World world) : StatusBarItem(world)
{
    private readonly StatusEffectTypeDescription _type = world.References.StatusEffectTypes[typeId];

    private StatusEffect? Effect => Hero.StatusEffects.GetByEffectSlot(_type.Slot);

    protected override StatusBarItemViewDescription? Current => Effect switch
    {
        null => null,
        SlowdownStatusEffect { IsRoot: true } => World.References.StatusEffectTypes["perk_root"].StatusBarItemView,
        _ => _type.StatusBarItemView,
    };

    public override void Subscribe(Subscriptions events, Action changed)
    {
        events.Add(Hero.StatusEffects, nameof(StatusEffectsModel.OnStatusEffectAdded), OnChanged);
        events.Add(Hero.StatusEffects, nameof(StatusEffectsModel.OnStatusEffectRemoved), OnChanged);

        void OnChanged(StatusEffect effect)
        {
            if (effect.TypeDescription.Slot == _type.Slot)
                changed();
        }
    }

    protected override (string, double) Explain(StatusBarItemViewDescription view)
    {
        var text = Effect switch
        {
            DamageOverTimeStatusEffect bleeding => view.Description.ToLocalized(MathF.Round(bleeding.RemainingAmount)),
            SlowdownStatusEffect slowdown => Describe(view, slowdown.AmountForView),
            _ => view.Description.ToLocalized(),
        };
        return (text, Effect?.RemainingTime ?? 0);
    }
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
