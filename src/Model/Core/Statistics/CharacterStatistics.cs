using Murvel.Model.Characters;
using Murvel.Shared.Extensions;

namespace Murvel.Model.Core;

/// <summary>What one character has suffered in this run: hits by attacker, and attempts to catch it.</summary>
public sealed class CharacterStatistics(World world)
{
    private readonly int _sessionCharacterStatisticId = world.Statistic.NextSessionCharacterStatisticId();
    private readonly Dictionary<int, CharacterRelationStatistic> _characterRelationStatistics = [];

    public int CatchAttemptCounter { get; private set; }

    /// <summary>The chance of the last attempt.</summary>
    public float CatchChance { get; private set; }

    public void AddCounter(HitParams hitParams)
    {
        if (hitParams is not { Attacker: { } attacker, IsMiss: false, Damage: >= 1 })
            return;

        var relation = _characterRelationStatistics.GetOrCreate(attacker.Statistics._sessionCharacterStatisticId);
        relation.HitCount++;
        relation.TotalDamage += hitParams.Damage + hitParams.ResistedAmount;
    }

    public void AddCatchAttemptStatistics(float catchChance)
    {
        CatchAttemptCounter++;
        CatchChance = catchChance;
    }

    /// <summary>The hits that this character took from another; null when there were none.</summary>
    public CharacterRelationStatistic? RelationStatisticTo(CharacterModel another) =>
        _characterRelationStatistics.GetValueOrDefault(another.Statistics._sessionCharacterStatisticId);
}

public sealed class CharacterRelationStatistic
{
    public int HitCount { get; internal set; }

    /// <summary>What was resisted counts too.</summary>
    public int TotalDamage { get; internal set; }
}
