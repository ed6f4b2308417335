using Murvel.Model.Characters;

namespace Murvel.Client.Characters;

/// <summary>Another enemy of the player nearby makes an attack that it has saved up for, or walks up to make it, and that wants to be watched.</summary>
public sealed class BrkIsTrickInPlay : OwnerCondition
{
    private const float Range = 14;

    private readonly List<CharacterModel> _near = [];

    protected override bool Holds(CharacterModel character)
    {
        _near.Clear();
        Context.World.Providers.SpatialPartitioning.QueryCharactersInRange(_near, character.Position, Range);
        foreach (var other in _near)
        {
            if (other != character && other is { IsPlayer: false, IsPet: false, IsDead: false, Weapon.CurrentAttack.SkillPointCost: > 0 })
                return true;
        }

        return false;
    }
}
