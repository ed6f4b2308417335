using Murvel.Model.Characters;

namespace Murvel.Model.Pets;

/// <content>
/// A murvel that the player could catch right now doesn't fall to the blow that would end it: it staggers, with a last spark of health, which
/// is the moment for a ball. The player's next blow ends it. One that has broken free staggers again.
/// </content>
public sealed partial class CatchSystem
{
    /// <summary>Seconds.</summary>
    private const double StaggerTime = 3;

    private readonly HashSet<string> _staggered = [];

    /// <summary>It has just been spared, and sees stars.</summary>
    public bool IsStaggering(CharacterModel target) =>
        target is { IsDead: false, Stats.Health.Amount: 1, States.Stun.Activated: true } && _staggered.Contains(target.InstanceId);

    /// <summary>What a blow of that damage takes from a murvel that might be caught instead, which staggers if the blow would have ended it.</summary>
    /// <param name="mayEnd">Only a blow of the player's own may, and no burn.</param>
    public int Spare(CharacterModel? attacker, CharacterModel target, int damage, bool mayEnd)
    {
        var health = target.Stats.Health.Amount;
        if (damage < health || target.AvatarDescription.PetSkin is null || target is { IsDead: true } or { IsPet: true } or { InvasionAttacker: true }
            || attacker is not ({ IsPlayer: true } or { IsPet: true }) || PredictCatchChance(target) is not { Result: CatchResult.Undefined })
            return damage;

        var isNew = health > 1 || (mayEnd && !_staggered.Contains(target.InstanceId));
        if (!isNew)
            return mayEnd ? damage : 0;
        _staggered.Add(target.InstanceId);
        target.Stun(StaggerTime);
        return health - 1;
    }
}
