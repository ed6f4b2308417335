using System.Numerics;
using Murvel.Model.Characters;
using Murvel.Model.Items;
using Murvel.Shared.Extensions;

namespace Murvel.Client.Characters;

/// <summary>An attack that announces its area on the ground: the mark is full when the blow lands.</summary>
public abstract class AreaAttackActionView(GameCharacterController character) : AttackActionView(character)
{
    private bool _threatensPlayer;

    protected CircleAreaFieldController? Field { get; private set; }

    protected WeaponViewAttackFxDescription? Effects => Action.Weapon.View.AttackFx;

    protected override void OnInit()
    {
        base.OnInit();
        Listen(Action, nameof(Action.OnAttackFx), OnAttackFx);
    }

    protected override void OnHit(bool blankShot)
    {
        base.OnHit(blankShot);
        TellWhoGotAway();
        Character.ActiveSkeleton.AttackSplashFx?.Spawn();
    }

    protected override void OnDispose()
    {
        base.OnDispose();
        HideField();
    }

    protected virtual void OnAttackFx()
    {
    }

    /// <param name="angle">Degrees; 360 for a circle.</param>
    protected void ShowField(string address, Vector3 position, float radius, float angle)
    {
        if (!Manager.ShowAttackAreaFields)
            return;
        // Red ground is to be left, for which plain blows come too often. Only they earn points.
        var isEnemy = Model is { IsPlayer: false, IsPet: false };
        var isWorthLeaving = isEnemy && Action.Attack is { SkillPointAdd: 0 };
        Field = Manager.CacheManager.TakeByPath<CircleAreaFieldController>(isWorthLeaving ? address : CircleAreaFieldController.OwnAddress, null);
        Field?.Init(Manager, selfDestructible: false, position, Model.Rotation, Action.AttackDamagePeriod, radius, angle);
        Field?.IsEnemy = isEnemy;
        Field?.IsWorthLeaving = isWorthLeaving;
        Listen(Model, nameof(Model.OnDeath), HideField);
        // Among several it shows whose mark it is.
        if (Field is { IsWorthLeaving: true })
            Character.Animation.MaterialController.Effects.Play(this, "material_effects/threatening", Action.AttackDamagePeriod);
        var player = Battle.Player.Character;
        _threatensPlayer = (Action.Target is null || Action.Target == player) && Model.GetRelationTo(player).Attitude != Attitude.Friendly
            && player.Position.IsInRangeXZ(position, radius);
    }

    /// <summary>Whoever has left the mark in time hears so, as after any other blow that misses.</summary>
    private void TellWhoGotAway()
    {
        var player = Battle.Player.Character;
        if (_threatensPlayer && !player.IsDead && !((AoeWeaponAttackAction)Action).GetTargets().Contains(player))
        {
            player.EventDispatcher.ShootHealthChangesHit(new HitParams { IsMiss = true, Attacker = Model });
            Manager.SoundManager.PlaySound("sounds_swing_2");
        }

        _threatensPlayer = false;
    }

    private void HideField()
    {
        Field?.Dispose();
        Field = null;
        Character.Animation.MaterialController.Effects.Stop(this);
    }
}
