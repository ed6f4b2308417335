/*
 * Supplies the status bar with conditions of the body, one class for each kind. Current picks the
 * view to show, or null when the condition is absent; Subscribe reports changes; Explain gives the
 * tooltip's text and the seconds left, with 0 where no time is told. The items keep no state of
 * their own and read the models anew each time.
 */
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Shop;
using Murvel.Platform.Objects;

namespace Murvel.Client.Interface;

/// <summary>VIP's bonus to experience.</summary>
public sealed class VipStatusBarItem(World world) : StatusBarItem(world)
{
    private VipModel Vip => World.Player.Vips.Global;

    protected override StatusBarItemViewDescription? Current => ViewIf(Vip.IsActive, "vip");

    public override void Subscribe(Subscriptions events, Action changed) => events.Add(Vip, nameof(Vip.OnActiveChanged), changed);

    /// <summary>
    /// The modifier is a share on top of the normal experience, so 0.2 is told as 1.2. Without a
    /// time, 0 is given.
    /// </summary>
    protected override (string, double) Explain(StatusBarItemViewDescription view) => (
        DescribeAsIs(view, 1 + World.Player.Vips.Bonuses.GetExperienceModifier()),
        Vip.Time?.GetRemainingTimeForUi() ?? 0);
}

/// <summary>Hunger or thirst.</summary>
public sealed class FoodDebuffStatusBarItem(FoodDebuffModel debuff, World world) : StatusBarItem(world)
{
    protected override StatusBarItemViewDescription? Current => ViewIf(debuff.IsActive, debuff.Description.Id);

    public override void Subscribe(Subscriptions events, Action changed) => events.Add(debuff, nameof(debuff.OnChanged), changed);

    /// <summary>
    /// One number stands for two modifiers, the larger of them: 0.5 for healing and 0.8 for damage
    /// give 0.8. No modifier description gives 0.
    /// </summary>
    protected override (string, double) Explain(StatusBarItemViewDescription view) =>
        (Describe(view, debuff.ModifierDescription is { } harm ? Math.Max(harm.HealModifier, harm.DamageModifier) : 0), 0);
}

/// <summary>Too cold or too hot.</summary>
public sealed class TemperatureDebuffStatusBarItem(World world) : StatusBarItem(world)
{
    /// <summary>
    /// The first match wins, so the severe states are asked before the mild ones: a hero who is
    /// both freezing and cold gets the freezing view.
    /// </summary>
    protected override StatusBarItemViewDescription? Current =>
        ViewIf(Hero.Temperature.IsFreezing, "freezing") ?? ViewIf(Hero.Temperature.IsBoiling, "boiling")
        ?? ViewIf(Hero.Temperature.IsCold, "cold") ?? ViewIf(Hero.Temperature.IsHot, "heat");

    public override void Subscribe(Subscriptions events, Action changed) =>
        events.Add(Hero.Temperature, nameof(CharacterTemperatureModel.OnDebuffChanged), changed);

    protected override (string, double) Explain(StatusBarItemViewDescription view)
    {
        var cooking = World.References.Cooking;
        // Just the severe states change the speed; cold and heat are told with 1.
        var speed = Hero.Temperature.IsBoiling
            ? cooking.HeatMoveSpeedModifier
            : Hero.Temperature.IsFreezing ? cooking.ColdMoveSpeedModifier : 1;
        return (Describe(view, speed), 0);
    }
}

/// <summary>
/// Leaves Explain to the base class, having no number or time of its own to tell.
/// </summary>
public sealed class DrunkStatusBarItem(World world) : StatusBarItem(world)
{
    protected override StatusBarItemViewDescription? Current => ViewIf(Hero.Drunk.IsDisoriented, "drunk");

    public override void Subscribe(Subscriptions events, Action changed) => events.Add(Hero.Drunk, nameof(DrunkModel.Changed), changed);
}

/// <summary>Insect bites, which weaken healing.</summary>
public sealed class MosquitoStatusBarItem(World world) : StatusBarItem(world)
{
    private MosquitoDescription Mosquito => World.References.BattleSystem.Mosquito;

    /// <summary>
    /// The first effect's value is the threshold: if it is 10, an amount of 9 shows nothing and 10
    /// shows the icon. An empty list of effects shows nothing either.
    /// </summary>
    protected override StatusBarItemViewDescription? Current =>
        ViewIf(Mosquito.Effects is [var first, ..] && Hero.Stats.Mosquito.Amount >= first.Value, "mosquito");

    public override void Subscribe(Subscriptions events, Action changed) =>
        events.Add(Hero.Stats.Mosquito, nameof(LimitedStatModel.AmountChanged), (int _, int _) => changed());

    protected override (string, double) Explain(StatusBarItemViewDescription view) =>
        (Describe(view, Mosquito.GetMosquitoModifier(Hero.Stats.Mosquito.Amount)), 0);
}
