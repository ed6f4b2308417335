using Murvel.Model.Characters;
using Murvel.Model.Story;

namespace Murvel.Model.Pets;

/// <content>
/// A murvel that the player could catch right now doesn't fall to the blow that would end it: it staggers, with a last spark of health, which
/// is the moment for a ball. The player's next blow ends it, unless the story wants it. One that has broken free staggers again. Nobody has
/// time for that in a challenge.
/// </content>
public sealed partial class CatchSystem
{
    /// <summary>Seconds.</summary>
    private const double StaggerTime = 3;

    /// <summary>The share of its health with which one that somebody has healed staggers again.</summary>
    private const float RecoveredShare = 0.5f;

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
            || attacker is not ({ IsPlayer: true } or { IsPet: true }) || world.Player.Character.IsDuringChallenge())
            return damage;

        var isWanted = IsWanted(target);
        if (!isWanted && PredictCatchChance(target) is not { Result: CatchResult.Undefined })
            return damage;
        // The next blow is often on its way already, which costs a new player any murvel, and others one that they don't have yet.
        mayEnd &= !(IsStaggering(target) && (world.Player.IsInFirstChapter || !CheckTargetExplored(target)));
        if (mayEnd && !isWanted && _staggered.Contains(target.InstanceId) && target.Stats.Health.Percent < RecoveredShare)
            return damage;
        if (!mayEnd && health == 1)
            return 0;
        _staggered.Add(target.InstanceId);
        // Of two stuns the first runs its course, and that may be a short one.
        target.StatusEffects.RemoveStatusEffect<StunStatusEffect>();
        target.Stun(StaggerTime);
        return health - 1;
    }

    /// <summary>A quest asks for this very kind, of which there may be no other around.</summary>
    private bool IsWanted(CharacterModel target) => world.QuestSystem.GetActiveQuests().SelectMany(static quest => quest.Subjects).Any(subject =>
        subject is { IsActive: true, Description.Objective: CatchObjective { Filter.Avatars.AvatarIds: not null } }
        && subject.Listeners.CharacterListener?.CheckRelationTo(target) == true);
}
