/*
 * Swaps, scales and dresses the body; _genderIdx picks the active one of the container's
 * skeletons. A switch is bracketed by LeaveSkeleton, while the old one is still selected, and
 * EnterSkeleton, once the new one is. Leaving unloads the weapon but entering does not load it, so
 * the callers decide whether LoadWeaponVisual follows. Base sizes are held apart in
 * _baseSkeletonScales, index for index with the skeletons, and are recached when the list is
 * replaced.
 */
using System.Numerics;
using Murvel.Client.Places;
using Murvel.Model.Core;
using Murvel.Model.Pets;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;
using Murvel.Platform.Textures;

namespace Murvel.Client.Characters;

/// <content>The skeletons: which one shows, its size, and what it wears.</content>
public sealed partial class GameCharacterController
{
    private const int SneakWithoutWeapon = (int)WeaponContainer.WeaponMovementAnimation.SneakFree;

    /// <summary>One in three of its kind wears it.</summary>
    [Authored] private Texture? _anotherTexture;

    /// <summary>
    /// Must be a valid index of the skeletons whenever ActiveSkeleton is read; SwitchSkeleton turns
    /// down others.
    /// </summary>
    private int _genderIdx;
    private Vector3[] _baseSkeletonScales = [];
    private AvatarViewDescription? _overrideAvatarView;

    public CharacterSkeletonContainer ActiveSkeleton => CharacterContainer.SkeletonContainers[_genderIdx];

    /// <summary>That of the active skeleton.</summary>
    public CharacterAnimatorController Animation => ActiveSkeleton.AnimatorController;

    public void SetOverrideView(AvatarViewDescription? description) => _overrideAvatarView = description;

    /// <summary>Only while the skeletons have their own size: what the model's scale adds would stay for good.</summary>
    public void RecacheBaseSkeletonScales() =>
        _baseSkeletonScales = [.. CharacterContainer.SkeletonContainers.Select(skeleton => skeleton.Transform.LocalScale)];

    /// <summary>
    /// Works from the base size, so calls do not add up: a base of 1.2 at scale 2 gives 2.4, and at
    /// scale 1 is 1.2 again.
    /// </summary>
    public void OnModelScaleChanged(float scale)
    {
        var skeletons = CharacterContainer.SkeletonContainers;
        for (var i = 0; i < Math.Min(skeletons.Count, _baseSkeletonScales.Length); i++)
            skeletons[i].Transform.LocalScale = _baseSkeletonScales[i] * scale;
    }

    public void SetCurrentSkeletonActive()
    {
        foreach (var skeleton in CharacterContainer.SkeletonContainers)
            skeleton.AnimatorController.ActivateSkeleton(skeleton == ActiveSkeleton);
    }

    public void ChangeGender(int genderIdx)
    {
        SwitchSkeleton(genderIdx);
        LoadWeaponVisual();
    }

    /// <summary>Shows one of these skeletons in place of the present ones: those of another form, or its own again.</summary>
    public void ReplaceSkeletons(List<CharacterSkeletonContainer> skeletons, int genderIdx)
    {
        // The outgoing skeletons get their own size back, so the right size is cached if they
        // return.
        OnModelScaleChanged(1);
        // Comes before the list changes, because it finds the old skeleton through the list and
        // the index.
        LeaveSkeleton();
        (CharacterContainer.SkeletonContainers, _genderIdx) = (skeletons, genderIdx);
        // Taken before the model's scale is applied to the new skeletons; the other order would
        // count that scale twice.
        RecacheBaseSkeletonScales();
        OnModelScaleChanged(Model.ModelScale);
        EnterSkeleton();
        // A character in animal form goes without a weapon.
        if (_overrideAvatarView is not { IsAnimal: true })
            LoadWeaponVisual();
    }

    /// <summary>Builds the body anew from what the character wears and how it looks.</summary>
    public void TODOHandleApplyCustomization(bool regenerateBody, bool changeGenderForCatchBall)
    {
        if (!regenerateBody)
            return;

        var looks = Model.UsePlayersCustomization ? World.Player.Character.Customization : Model.Customization;
        // Another form has one skeleton for all.
        if (changeGenderForCatchBall && _overrideAvatarView is null)
            ChangeGender((int)looks.Gender);

        ModelView.CalculateBodypartList(looks, ModelView.Bodyparts);
        // Runs after the gender switch, because it dresses the skeleton that is active by now.
        BattleController.CharacterGenerator.Generate(ModelView.Bodyparts, ActiveSkeleton, looks.HairColor, looks.SkinColor, ui: false);
    }

    public void TODOHandleCustomizationMaterialChanged()
    {
        var special = Model.Customization.IsShiny || Model.Customization.IsPremium;
        foreach (var skeleton in CharacterContainer.SkeletonContainers)
            CharacterGenerator.ChangeMaterial(special ? 1 : 0, skeleton);
    }

    /// <summary>Makes a skeleton this character's own, also one of another form.</summary>
    internal void Adopt(CharacterSkeletonContainer skeleton)
    {
        skeleton.AnimatorController.Init(GameManager, PreviewMode, manualLateUpdate: !PreviewMode);
        skeleton.AnimEventHandler?.Init(this);
        var location = BattleController.LocationController;
        skeleton.WaterController?.Init(location.Water ? location.WaterPlane : null);
        if (!skeleton.TryGetRagdollController(out var ragdoll))
            return;

        Listen(ragdoll, nameof(ragdoll.OnRagdollDeactivated), OnRagdollDeactivated);
    }

    private void ChooseTexture()
    {
        // Next(3) gives 0, 1 or 2, and only 2 goes on to the other texture.
        if (_anotherTexture is null || Stage.Random.Next(3) < 2 || ActiveSkeleton.MeshRenderer.Material?.Copy() is not { } material)
            return;

        // Set on the copy, so the material that the renderer held keeps its own map.
        material.Map = _anotherTexture;
        Animation.MaterialController.ChangeOriginalBodyMaterial(material);
    }

    private void InitSkeletons()
    {
        foreach (var skeleton in CharacterContainer.SkeletonContainers)
            Adopt(skeleton);
    }

    /// <summary>It can be seen in cold places.</summary>
    private void ShowBreath()
    {
        if (AvatarView.Breath && BattleController.Location.Description.Breath && !Model.IsDead)
            Animation.SetAnimatedObjectState("animated_fx_breath", AnimatedObjectsController.Shown);
    }

    private void InitMoveMode()
    {
        StartIdleSound();
        if (AvatarView.MovementMode is not { Count: > 0 } modes)
            return;

        // Drawn once for all the skeletons, so a change of gender keeps the same gait.
        var mode = modes[Stage.Random.Next(modes.Count)];
        foreach (var skeleton in CharacterContainer.SkeletonContainers)
            skeleton.AnimatorController.SetDefaultMoveModes(mode, SneakWithoutWeapon);
    }

    private void SwitchSkeleton(int genderIdx)
    {
        if (genderIdx == _genderIdx)
            return;

        var count = CharacterContainer.SkeletonContainers.Count;
        // A bad index is logged and the present skeleton stays active.
        if (genderIdx < 0 || genderIdx >= count)
        {
            Stage.Log.Error(
                $"GameCharacterController: failed attempt to change gender: genderIdx:{genderIdx} genderSkeletons:{count}", this);
            return;
        }

        LeaveSkeleton();
        _genderIdx = genderIdx;
        EnterSkeleton();
    }

    private void LeaveSkeleton()
    {
        UnloadWeaponVisual();
        ActiveSkeleton.TriggerForceEntity?.Dispose();
        Animation.ActivateSkeleton(false);
    }

    private void EnterSkeleton()
    {
        ActiveSkeleton.TriggerForceEntity?.Init(this);
        Animation.ActivateSkeleton(true);
        // Breath is set on the active skeleton's animator alone, so the new skeleton needs it
        // again.
        ShowBreath();
    }
}
