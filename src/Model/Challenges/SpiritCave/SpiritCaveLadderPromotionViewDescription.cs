using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>What the window of a promotion says that the new division brings.</summary>
public sealed class SpiritCaveLadderPromotionViewDescription(string id, RawNode node, References references) : Description(id)
{
    public float IncreaseKillScore { get; } = node.GetFloat("increase_kill_score");
    public float IncreaseHealthAndDamage { get; } = node.GetFloat("increase_health_and_damage");

    public IncreaseAbilitiesDamageDescription? IncreaseAbilitiesDamage { get; } =
        node.GetNode("increase_abilities_damage", noFail: true) is { } increase
            ? new(increase.GetFloat("amount"), references.SpiritCaveAbilities.GetAll(increase, "abilities"))
            : null;

    public List<SpiritCaveAbilityDescription> UnlockedAbilities { get; } =
        references.SpiritCaveAbilities.GetAll(node, "unlocked_abilities");

    public List<UnlockedEnemyDescription> UnlockedEnemies { get; } =
        node.GetNodeList("unlocked_enemies")
            .ConvertAll(enemy => new UnlockedEnemyDescription(enemy.GetAddress("icon"), enemy.GetTerm("text")));

    /// <summary>The share by which these abilities hit harder.</summary>
    public sealed record IncreaseAbilitiesDamageDescription(float Amount, List<SpiritCaveAbilityDescription> Abilities);

    /// <summary>An enemy that turns up from this division on.</summary>
    public sealed record UnlockedEnemyDescription(string Icon, string Text);
}
