using System.Diagnostics.CodeAnalysis;
using Murvel.Model.Core;
using Murvel.Shared.Data;

namespace Murvel.Model.Characters;

/// <summary>The perks that one character holds: those of its creature type, then those saved with it. The first of a type wins.</summary>
public sealed class CharacterPerks
{
    private readonly CharacterModel _character;
    private readonly CharacterPerkData _data;
    private readonly OrderedDictionary<PerkType, PerkDescription> _perks = [];
    private readonly List<PerkDescription> _displayPerks = [];

    public CharacterPerks(CharacterModel character, CharacterPerkData data, World world)
    {
        _character = character;
        _data = data;
        CachePerks(world.References);
    }

    public IReadOnlyList<PerkDescription> DisplayPerks => _displayPerks;

    public bool TryGetPerk(PerkType type, [NotNullWhen(true)] out PerkDescription? perk) => _perks.TryGetValue(type, out perk);
    public bool TryGet(PerkType type, [NotNullWhen(true)] out PerkDescription? perk) => TryGetPerk(type, out perk);

    /// <summary>The value of the held perk of a type, or 0.</summary>
    public float GetValue(PerkType type) => TryGetPerk(type, out var perk) ? perk.Value : 0;

    public List<PerkType> GetPerkTypes() => [.. _perks.Keys];

    public void AddPersistantPerks(IEnumerable<PerkDescription> perks)
    {
        foreach (var perk in perks)
            AddPersistantPerk(perk);
    }

    public void AddPersistantPerk(PerkDescription perk)
    {
        var saved = _data.Perks ??= [];
        if (saved.Contains(perk.Id))
            return;

        saved.Add(perk.Id);
        AddPerk(perk);
    }

    /// <summary>Writes the perks that are plain stat bonuses into the stats. It is safe to repeat.</summary>
    public void SetStatsModifiers()
    {
        var stats = _character.Stats;
        if (TryGetPerk(PerkType.HealthPoints, out var perk))
            stats.Health.SetHealthModifierFromHpPerk(perk.Value);
        if (TryGetPerk(PerkType.Evasion, out perk))
            stats.Evasion.SetModifierFromPerkEvasion(perk.Value);
        if (TryGetPerk(PerkType.MoveSpeed, out perk))
            stats.MoveSpeed.SetMoveSpeedPerkModifier(perk.Value);
        if (TryGetPerk(PerkType.CriticalChance, out perk))
            stats.CriticalChance.SetModifierFromPerkCriticalChance(perk.Value);
        if (TryGetPerk(PerkType.ElementResistance, out perk) && perk.Element != null)
            stats.ElementResistance.SetModifier(perk.Element, this, perk.Value);
    }

    /// <summary>The ids as a JSON array, or an empty string without perks.</summary>
    public string GetPerksAnalyticsContextString() =>
        _perks.Count == 0 ? "" : $"[{string.Join(',', _perks.Values.Select(perk => $"\"{perk.Id}\""))}]";

    private void CachePerks(References references)
    {
        if (_character.IsPet || _character.IsPlayer)
        {
            foreach (var perk in _character.AvatarDescription.Perks.Values)
                AddPerk(perk);
        }

        foreach (var id in _data.Perks ?? [])
            AddPerk(references.Perks[id]);
    }

    private void AddPerk(PerkDescription perk)
    {
        if (_perks.TryAdd(perk.Type, perk) && perk.NeedShow)
            _displayPerks.Add(perk);
    }
}
