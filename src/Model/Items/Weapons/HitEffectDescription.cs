using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Items;

/// <summary>A status effect that a weapon's hits cause, of any type. Each type reads only those of the numbers that it needs.</summary>
public sealed class HitEffectDescription(RawNode node, References references)
{
    public StatusEffectTypeDescription Type { get; } = references.StatusEffectTypes[node.GetString("type")];

    /// <summary>Seconds.</summary>
    public float Duration { get; } = node.GetFloat("duration");

    /// <summary>Mostly a share, such as the speed that is lost.</summary>
    public float Modifier { get; } = node.GetFloat("modifier");

    /// <summary>The damage or healing of one tick.</summary>
    public int Amount { get; } = node.GetInt("amount");

    /// <summary>Seconds from one tick to the next.</summary>
    public float TickPeriod { get; } = node.GetFloat("tick_period", 1);

    public StatusEffectSettings CreateSettings(CharacterModel attacker, WeaponDescription weapon) => new()
    {
        TypeDescription = Type,
        Duration = Duration,
        Modifier = Modifier,
        Amount = Amount,
        TickPeriod = TickPeriod,
        Attacker = attacker,
        WeaponDescription = weapon,
        ElementDescription = weapon.Element,
    };
}
