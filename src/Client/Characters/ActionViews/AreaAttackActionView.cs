/*
 * Adds a mark on the ground to the attack view. ShowField takes one from the cache for subclasses,
 * for example from their OnAttackFx, and has it fill over the attack's damage period. HideField
 * gives it up when the character dies or the view is disposed.
 */
using System.Numerics;
using Murvel.Model.Items;

namespace Murvel.Client.Characters;

/// <summary>An attack that announces its area on the ground: the mark is full when the blow lands.</summary>
public abstract class AreaAttackActionView(GameCharacterController character) : AttackActionView(character)
{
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
        // The mark fades by itself but isn't self-destructible, so it stays taken until HideField
        // disposes it. The cache's result is treated as possibly null.
        Field = Manager.CacheManager.TakeByPath<CircleAreaFieldController>(address, null);
        Field?.Init(Manager, selfDestructible: false, position, Model.Rotation, Action.AttackDamagePeriod, radius, angle);
        Listen(Model, nameof(Model.OnDeath), HideField);
    }

    /// <summary>
    /// Can run on death and again on disposal; clearing the field makes the second call do nothing.
    /// </summary>
    private void HideField()
    {
        Field?.Dispose();
        Field = null;
    }
}
