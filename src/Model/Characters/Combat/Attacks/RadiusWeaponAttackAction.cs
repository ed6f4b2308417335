using Murvel.Model.Core;
using Murvel.Model.Items;
using Murvel.Shared.Factories;

namespace Murvel.Model.Characters;

/// <summary>Strikes a circle around the attacker, or around where its target stood when the swing began.</summary>
[TypeKey<WeaponAttackAction>("radius")]
public sealed class RadiusWeaponAttackAction(AttackOrder order, RadiusWeaponAttackActionDescription description, World world)
    : AoeWeaponAttackAction("radius_attack", order, description, world)
{
    private readonly bool _centerAtTarget = description.CenterAtTarget;

    public float Radius { get; } = description.Radius;

    protected override void OnInit()
    {
        base.OnInit();
        if (_centerAtTarget && Target != null)
            Center = Target.Position;
    }

    protected override void FindEnemies(List<CharacterModel> enemies) => FindEnemiesAroundCenter(enemies, Radius);
}
