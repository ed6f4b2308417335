/*
 * Gives the host the look of the pet, or of an avatar from the description, along with combat
 * stats, modifiers and perhaps a weapon. Cast starts a dissolve and the energy drain, and
 * ApplyFormState runs as the dissolve's callback. Tick drains energy and asks for the end once
 * none is left. End dissolves back, with RemoveFormState and FinishRevert as callbacks, while
 * ForceEnd takes the same steps at once. The pet is hidden meanwhile by a routine of its own and
 * brought back through ShowCompanion.
 */
using System.Collections;
using System.Numerics;
using Murvel.Client.Characters;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Routines;

namespace Murvel.Client.Pets;

/// <summary>The host takes the look and the strength of the companion, or of the ability's own form, until the energy is spent.</summary>
public sealed class TransformMurvelAbility(BattleController battle, MurvelAbilityModel model, TransformMurvelAbilityDescription description)
    : MurvelAbility(battle, model)
{
    private static readonly Vector3 CompanionReturnOffset = -Vector3.UnitZ;

    private CharacterShapeShift? _shapeShift;
    private GameCharacterController? _host;
    private GameCharacterController? _companion;
    private Routine? _companionRoutine;
    private StatusEffect? _formEffect;
    private StatusEffect? _weaponEffect;
    /// <summary>
    /// The last attack that was paid for, so that an action which stays current over many ticks
    /// costs energy once.
    /// </summary>
    private WeaponAttackAction? _countedAttack;

    private float TransitionSeconds => (float)description.TransitionSeconds;

    public override bool CanCast(CharacterModel host, CharacterModel? companion) =>
        Battle.TryGetCharacterController(host, out _) && (companion is not null || description.FormAvatar is not null);

    public override void Cast(CharacterModel host, CharacterModel? companion)
    {
        if (!Battle.TryGetCharacterController(host, out _host)
            || (companion?.AvatarView.Id ?? description.FormAvatar?.AvatarViewId) is not { } look)
            return;

        _countedAttack = null;
        _shapeShift = new CharacterShapeShift(_host, look);
        if (companion is not null && Battle.TryGetCharacterController(companion, out _companion))
            _companionRoutine = _companion.Run(HideCompanionRoutine(_companion, _shapeShift.GetDissolveEffect()));
        Model.BeginActiveDrain();
        // Set before the dissolve begins and cleared by ApplyFormState; until then
        // MurvelChargeCaster refuses the form's strong attack.
        Model.SetTransitioning(true);
        _shapeShift.DissolveReplaceAvatarViewByDst(TransitionSeconds, () => ApplyFormState(host, companion));
    }

    public override void PlaySummonFx(CharacterModel host, CharacterModel? companion) => base.PlaySummonFx(host, null);

    public override void Tick(double dt)
    {
        if (!IsActive)
            return;

        // Spreads the full energy evenly over the duration: with 100 energy and 20 seconds, a tick
        // of 0.5 seconds costs 2.5. With a duration of zero or less, only attacks cost energy.
        if (description.DurationSeconds > 0)
            Model.DrainEnergy(description.MaxEnergy * dt / description.DurationSeconds);
        if (_host?.Model.Actions.Peek() is WeaponAttackAction attack && attack != _countedAttack)
        {
            _countedAttack = attack;
            Model.DrainEnergy(attack.Attack?.Id == description.ChargeAttackId ? description.ChargeCost : description.AttackCost);
        }

        if (Model.Energy <= 0)
            Model.EndActive();
    }

    /// <summary>
    /// Holds the end back during a dissolve or a weapon attack, so that the form isn't taken off in
    /// the middle of a blow.
    /// </summary>
    public override bool CanEnd() => _shapeShift is not { IsTransitioning: true } && _host?.Model.Actions.Peek() is not WeaponAttackAction;

    public override void End()
    {
        // Also returns when there is no shape shift, which is so before a cast and after
        // FinishRevert.
        if (_shapeShift is not { IsTransitioning: false } || _host is null)
            return;
        SpawnFx(description.RevertFxPrefab, _host.Model.Position);
        _shapeShift.DissolveReplaceAvatarViewBySrc(TransitionSeconds, () => RemoveFormState(instantly: false), FinishRevert);
    }

    public override void ForceEnd()
    {
        StopCompanionRoutine();
        if (_shapeShift is null)
            return;

        _shapeShift.CancelTransition();
        // If the cancelled dissolve hadn't yet swapped the view, the host still has its own look
        // and nothing needs putting back.
        if (_shapeShift.ViewWasChanged && _host.Alive())
            _shapeShift.ReplaceAvatarViewBySrc();
        RemoveFormState(instantly: true);
        Model.EndActive();
        FinishRevert();
    }

    private void ApplyFormState(CharacterModel host, CharacterModel? companion)
    {
        var types = Battle.World.References.BuiltinStatusEffectTypes;
        if (companion is { Customization: { IsShiny: true } or { IsPremium: true } })
            CharacterGenerator.ChangeMaterial(materialIndex: 1, _host!.ActiveSkeleton);
        if (description.ModelScale != 1)
            host.SetModelScaleFromStatusEffect((float)description.ModelScale);
        if (companion is not null)
            host.SetFormCombatStats(MurvelFormCombatStats.FromCharacter(companion, Battle.World));
        else if (description.FormAvatar is { } form)
            host.SetFormCombatStats(MurvelFormCombatStats.FromAvatar(form, host.Level));
        host.UnbreakableWeaponAttacks = host.IgnoreWeaponSkillPointCost = true;
        // Both effects get a duration of -1 and are kept in fields, because RemoveFormState takes
        // them off by reference. The two speed modifiers are passed as differences from 1, so 1.25
        // becomes 0.25 and 1 becomes 0.
        _formEffect = host.StatusEffects.ApplyStatusEffect(new StatusEffectSettings
        {
            TypeDescription = types.MurvelForm,
            Duration = -1,
            Modifier = (float)Model.GetDamageModifier(),
            SecondaryModifier = (float)Model.GetDamageResistance(),
            ThirdModifier = (float)description.MoveSpeedModifier - 1,
            FourthModifier = (float)description.AttackSpeedModifier - 1,
        });
        if (description.Weapon is { } weapon)
        {
            _weaponEffect = host.StatusEffects.ApplyStatusEffect(
                new StatusEffectSettings { TypeDescription = types.OverrideWeapon, Duration = -1, WeaponDescription = weapon });
        }

        Model.SetTransitioning(false);
    }

    /// <summary>
    /// Undoes ApplyFormState, and must also work if that never ran, as when ForceEnd comes during
    /// the first dissolve; the effect fields are null then.
    /// </summary>
    private void RemoveFormState(bool instantly)
    {
        Model.SetTransitioning(false);
        if (_host is not { Model: var host } view)
            return;

        host.Weapon.SetAttackDescription(null);
        host.ResetFormCombatStats();
        host.StatusEffects.RemoveStatusEffect(_formEffect);
        host.StatusEffects.RemoveStatusEffect(_weaponEffect);
        (_formEffect, _weaponEffect) = (null, null);
        host.UnbreakableWeaponAttacks = host.IgnoreWeaponSkillPointCost = false;
        if (view.Alive() && !view.IsDisposed)
        {
            // Loaded anew after the weapon effect is gone, so that the visual follows the weapon
            // the host has now. A destroyed or disposed view is left alone.
            view.UnloadWeaponVisual();
            view.LoadWeaponVisual();
        }

        if (description.ModelScale != 1)
            host.ResetModelScaleFromStatusEffect();
        ShowCompanion(host, instantly);
    }

    /// <summary>
    /// Parks the pet only after the dissolve, since Park deactivates its game object and would cut
    /// the animation short. Without an effect it is parked at once.
    /// </summary>
    private IEnumerator HideCompanionRoutine(GameCharacterController companion, CharacterMaterialEffectSO? effect)
    {
        companion.BehaviorTrees?.SetBehaviourEnabled(false);
        companion.Calm();
        if (effect is not null)
            yield return CharacterDissolveAnimation.DissolveOut(companion, effect, TransitionSeconds);
        // Parked, so that enemies don't go on beating an invisible pet.
        companion.Park();
    }

    private void ShowCompanion(CharacterModel host, bool instantly)
    {
        // Stopped first, or a hiding routine still under way could park the pet after it has been
        // shown.
        StopCompanionRoutine();
        if (_companion is not { IsDisposed: false, Model: { Taming.IsDefender: true } pet } view)
            return;

        // One unit behind the host: at (5, 0, 5) with no rotation this is (5, 0, 4). The raycast
        // from the host keeps the pet on the near side of whatever blocks that way.
        var behind = host.Position + Vector3.Transform(CompanionReturnOffset, Euler.ToRotation(host.Rotation));
        pet.SetPosition(Battle.Manager.PathfindingManager.Raycast(host.Position, behind));
        pet.SetRotation(new Vector3(0, host.Rotation.Y, 0));
        view.Unpark();
        if (!instantly && _shapeShift?.GetDissolveEffect() is { } effect)
            _companionRoutine = view.Run(CharacterDissolveAnimation.MaterializeIn(view, effect, TransitionSeconds));
    }

    private void StopCompanionRoutine()
    {
        _companionRoutine?.Stop();
        // A dissolve stopped halfway would leave the pet partly dissolved, so its material is
        // reset.
        if (_companionRoutine is not null && _companion.Alive())
            CharacterDissolveAnimation.ResetMaterial(_companion);
        _companionRoutine = null;
    }

    /// <summary>
    /// Clearing the shape shift makes a later End or ForceEnd return early, so the revert isn't
    /// completed twice.
    /// </summary>
    private void FinishRevert()
    {
        _shapeShift?.Dispose();
        _shapeShift = null;
        Model.CompleteRevert();
    }
}
