/*
 * Gives a fixed amount through Player.AddExp, along with two analytics names that stay empty when
 * the reward is made from an amount alone.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Grants experience, with all bonuses, to a living player.</summary>
[TypeKey<IReward>(TypeKey)]
public sealed class ExperienceReward(int amount) : ActionReward(TypeKey)
{
    private const string TypeKey = "experience";

    private readonly string _analyticsPlace = string.Empty;
    private readonly string _analyticsSubPlace = string.Empty;

    public ExperienceReward(RawNode node)
        : this(node.GetInt("amount")) =>
        (_analyticsPlace, _analyticsSubPlace) = (node.GetString("place"), node.GetString("sub_place"));

    public int Amount { get; } = amount;

    protected override void Apply(IEntity entity, World world)
    {
        // The entity must be the Player, not a character, or the cast throws.
        var player = (Player)entity;
        // For a dead player the experience is dropped, not kept for later, and Award returns the
        // same empty result as otherwise.
        if (!player.Character.IsDead)
            player.AddExp(Amount, _analyticsPlace, _analyticsSubPlace, sourceModifier: 1);
    }
}
