namespace Murvel.Model.Characters;

/// <summary>All perks of the game, grouped by type.</summary>
public sealed class PerkSystemDescription(IEnumerable<PerkDescription> perks)
{
    public IReadOnlyDictionary<PerkType, List<PerkDescription>> PerkGroups { get; } =
        perks.GroupBy(perk => perk.Type).ToDictionary(group => group.Key, group => group.ToList());
}
