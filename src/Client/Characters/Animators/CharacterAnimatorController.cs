/*
 * Ties the parts of one skeleton together and gives them a shared lifetime and a fixed order in
 * each frame. Init must come first: it stores the manager, builds the material controller and
 * starts the sub-controllers, which reach each other through this hub. Sub-controllers own the
 * loaded items, while SwitchEquipment decides which one shows and then has the move mode chosen
 * again. The late update applies effects and the flinch before it places what follows the bones.
 * Dispose returns held items and ends the updates until the next Init.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Animation;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Objects;
using Murvel.Platform.Stages;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>The animation hub of one skeleton: its sub-controllers, the item in its hand, its material effects and its flinch.</summary>
public sealed class CharacterAnimatorController : ControllerBase
{
    /// <summary>Degrees a second at which a flinch straightens, and the share a second with which the spine follows.</summary>
    private const float BendReturn = 120, BendEasing = 18;

    private const string Death = "ActionDeath";

    /// <summary>
    /// Also serves as the mark of being initialised: while it is null, late updates and Dispose do
    /// nothing.
    /// </summary>
    private GameManager? _manager;
    private bool _previewMode;
    private bool _manualLateUpdate;
    /// <summary>
    /// The bend that the flinch aims at, in degrees about each axis. StartHitReaction turns the
    /// blow by 90 degrees to get the axis to tip over and multiplies by 40, so a direction of
    /// length 1 asks for 40 degrees, or for maxLength if that is less.
    /// </summary>
    private Vector3 _hitVector;
    /// <summary>
    /// The bend shown now, which trails behind the aim so that the spine doesn't snap.
    /// </summary>
    private Vector3 _hitVectorLerp;

    /// <summary>The graph for windows, if it differs.</summary>
    public AnimatorGraph? AnimatorUi { get; set; }

    /// <summary>That of the character that the skeleton is on now: a shape shift moves skeletons.</summary>
    public CharacterContainer CharacterContainer => Owner.Up<CharacterContainer>()!;

    /// <summary>
    /// This and the lookups below are made once and kept, so a component added or exchanged after
    /// the first successful read isn't noticed.
    /// </summary>
    public CharacterSkeletonContainer SkeletonContainer => field ??= Get<CharacterSkeletonContainer>()!;

    public Transform HitReactionSpineBone => field ??= SkeletonContainer.FirstBone("spine", "chest", "hips");

    /// <summary>A bone beside the spine that goes along with its bend.</summary>
    public Transform? HitReactionWeaponBone { get; set; }

    public Transform RightPalmTransform => field ??= SkeletonContainer.FirstBone("grip_r", "mouth", "head");

    public IReadOnlyList<Transform> BodypartBones => SkeletonContainer.Skeleton.Bones;

    public EquipmentHolder? EquipmentHolder => field ??= Get<EquipmentHolder>();

    public bool HasEquipmentHolder => EquipmentHolder is not null;

    public AnimatedObjectsController? AnimatedObjectsController => field ??= Get<AnimatedObjectsController>();

    public LowLevelAnimatorController LowLevel => field ??= Get<LowLevelAnimatorController>()!;

    public MovementAnimationController MovementAnimationController => field ??= Get<MovementAnimationController>()!;

    public AttackAnimationController AttackAnimationController => field ??= Get<AttackAnimationController>()!;

    public GatherAnimationController GatherAnimationController => field ??= Get<GatherAnimationController>()!;

    public DragBoxAnimationController DragBoxAnimationController => field ??= Get<DragBoxAnimationController>()!;

    /// <summary>Null before <see cref="Init"/> and after <see cref="Dispose"/>.</summary>
    public GameManager? Manager => _manager;

    public CharacterMaterialController MaterialController { get; private set; } = null!;

    /// <summary>
    /// What is shown, not what was asked for; MovementAnimationController reads it to choose the
    /// move mode.
    /// </summary>
    public ActiveEquipment CurrentActiveEquipment { get; private set; } = ActiveEquipment.Nothing;

    /// <summary>The loaded weapon, shown or not.</summary>
    public EquipmentController? CurrentWeapon => Loaded(ActiveEquipment.Weapon);

    /// <summary>Its ragdoll is in a zone that has pushed it already.</summary>
    [NotAuthored] public bool InForceZone { get; set; }

    /// <summary>Without a game it only plays clips. With <paramref name="manualLateUpdate"/> the owner drives the late update.</summary>
    public void Init(GameManager manager, bool previewMode, bool manualLateUpdate)
    {
        (_manager, _previewMode, _manualLateUpdate) = (manager, previewMode, manualLateUpdate);
        var skeleton = SkeletonContainer;
        MaterialController =
            new CharacterMaterialController(manager.MaterialEffectsManager, skeleton.MeshRenderer, skeleton.AllRenderers, Transform);
        LowLevel.Init();
        EnableAnimator(true);
        skeleton.RagdollController?.DisableRagdoll();
        AnimatedObjectsController?.Init(manager.CacheManager);
        // Comes last, so that sub-controllers find the manager, the material controller and the
        // props ready in their own Init.
        foreach (var controller in Owner.GetAll<AnimationSubController>())
            controller.Init(manager);
    }

    public void Dispose()
    {
        // A second call, or one without Init, has nothing to release.
        if (_manager is null)
            return;

        _manager = null;
        MaterialController.Dispose();
        foreach (var behaviour in SkeletonContainer.Animator.Behaviours.OfType<CharacterAnimStateBehaviourBase>())
            behaviour.Dispose();

        // Held items belong to the pool, and must not be destroyed with the skeleton.
        AttackAnimationController.UnloadWeaponVisual();
        // With no description the tool is put away and disposed of. This has to precede the
        // sub-controllers' own Dispose below.
        GatherAnimationController.PrepareTool(null, null);
        EquipmentHolder?.Release();
        AnimatedObjectsController?.Dispose();
        foreach (var controller in Owner.GetAll<AnimationSubController>())
            controller.Dispose();
        LowLevel.Dispose();
    }

    public void ActivateSkeleton(bool active)
    {
        Owner.SetActive(active);
        if (active)
            StartIdle();
    }

    public void StartIdle() => MovementAnimationController.StartIdleAction();

    public void SetDefaultMoveModes(int moveMode, int sneakMode) => MovementAnimationController.SetDefaultMoveModes(moveMode, sneakMode);

    public void EnableAnimator(bool enable) => SkeletonContainer.Animator.Enabled = enable;

    public void SetUIAnimator() => SkeletonContainer.Animator.Graph = AnimatorUi ?? SkeletonContainer.Animator.Graph;

    public void Build() => StartAction("ActionUseScheme");

    public void LookBinoculars()
    {
        if (_manager?.References is { } data)
            LowLevel.Animate(data.AnimationViews[AnimationViewIds.UseBinoculars]);
    }

    public void PlayDeathAnimation() => StartAction(Death);

    /// <summary>Takes the last pose of the death clip at once.</summary>
    public void PoseDead()
    {
        var animator = SkeletonContainer.Animator;
        // Without a graph, a death action or a clip in it, the pose stays as it is. Of several
        // clips the first is taken.
        if (animator.Graph?.Find(Death)?.Clips is [var clip, ..])
            animator.Pose(clip, clip.Length);
    }

    public void MakeAlive()
    {
        // The ragdoll has to let go of the bones before the animator poses them again. Starting
        // idle then replaces the death action as the last one.
        SkeletonContainer.RagdollController?.DisableRagdoll();
        EnableAnimator(true);
        StartIdle();
    }

    public void ForcedHideAnimItems() => AnimatedObjectsController?.SetAnimatedObjectsActive(false);

    public void SetAnimatedObjectState(string id, int state) => AnimatedObjectsController?.SetAnimatedObjectActive(id, state);

    public void LockAnimatedObject(string id, bool lockItem) => AnimatedObjectsController?.LockItem(id, lockItem);

    /// <summary>Bends the spine along a blow.</summary>
    /// <param name="maxLength">Degrees.</param>
    public void StartHitReaction(Vector3 direction, float maxLength) =>
        _hitVector = (Vector3.Transform(direction, Angles.FromEuler(0, 90, 0)) * 40).ClampLength(maxLength);

    public void ResetHitReaction() => _hitVector = _hitVectorLerp = default;

    /// <summary>Shows one of the loaded items and hides the others.</summary>
    public void SwitchEquipment(ActiveEquipment equipment)
    {
        if (equipment == CurrentActiveEquipment)
            return;

        // Each loaded item is told whether it is the chosen one, so at most one is left showing.
        if (CurrentWeapon is not null)
            AttackAnimationController.ActivateWeapon(equipment == ActiveEquipment.Weapon);
        if (Loaded(ActiveEquipment.Tool) is not null)
            GatherAnimationController.ActivateTool(equipment == ActiveEquipment.Tool);
        if (Loaded(ActiveEquipment.DragBox) is not null)
            DragBoxAnimationController.ActivateDragBox(equipment == ActiveEquipment.DragBox);
        var holdable = Loaded(equipment)?.Holdable;
        EquipmentHolder?.UpdateEquipment(holdable);
        // Asking for something that isn't loaded records Nothing. If a tool is requested too
        // early, the same request after PrepareTool therefore passes the check at the top and
        // shows it.
        CurrentActiveEquipment = holdable is null ? ActiveEquipment.Nothing : equipment;
        // Must follow the assignment above, because the mode is chosen from
        // CurrentActiveEquipment.
        MovementAnimationController.UpdateMoveMode_AfterEquipmentChanged();
    }

    /// <summary>A new item stays hidden until an action state asks for it.</summary>
    public void PlaceEquipment(HoldableEquipment? holdableEquipment)
    {
        if (holdableEquipment is not null)
            EquipmentHolder?.PlaceEquipment(holdableEquipment);
    }

    /// <summary>
    /// Lets the running action state decide again, for items that arrive in the middle of an
    /// action; without a state nothing changes.
    /// </summary>
    public void SwitchEquipmentIfAnimationNeeds() => LowLevel.CurrentActionState?.UpdateEquipment();

    public void ManualLateUpdate()
    {
        // This and OnLateUpdate exclude each other by the flag. If both ran in one frame, the
        // flinch would be added to the spine twice.
        if (_manualLateUpdate)
            LateUpdate_();
    }

    protected override void OnLateUpdate()
    {
        if (!_manualLateUpdate)
            LateUpdate_();
    }

    private void LateUpdate_()
    {
        if (_manager is null)
            return;

        MaterialController.Update();
        SkeletonContainer.RagdollController?.UpdateRagdoll();
        // A preview keeps its own pace, whatever the game speed.
        if (!_previewMode)
            SkeletonContainer.Animator.AdjustToGameSpeed(_manager.GameSpeed);

        // Bends the spine before props and the carried box are placed, since those read bone
        // positions and would otherwise lag behind the flinch.
        UpdateHitReaction(Stage.Time.Delta);
        AnimatedObjectsController?.UpdateTransforms();
        AttackAnimationController.UpdateEquipmentController();
        MovementAnimationController.StartIdleAction_IfItDoesNothing();
        GatherAnimationController.UpdateToolControllers();
        DragBoxAnimationController.HoldLevel();
    }

    private void UpdateHitReaction(float delta)
    {
        // The aim returns to zero while the shown bend chases it. With an aim of 40 degrees and a
        // frame of 0.02 seconds, the aim drops by 2.4 to 37.6, and the bend covers 0.36 of the
        // gap, from 0 to about 13.5. The cap at 1 keeps long frames from overshooting.
        _hitVector = _hitVector.MoveTowards(Vector3.Zero, delta * BendReturn);
        _hitVectorLerp = Vector3.Lerp(_hitVectorLerp, _hitVector, Math.Min(delta * BendEasing, 1));

        // Without the animator nothing would take the bend back before the next frame adds it again.
        if (_hitVectorLerp.Length() <= 0.1f || !SkeletonContainer.Animator.Enabled)
            return;

        var (spine, bend) = (HitReactionSpineBone, Angles.FromEuler(_hitVectorLerp));
        // Multiplying from the left turns the bone about the world's axes, on top of the pose that
        // the animator gave it this frame.
        spine.Rotation = bend * spine.Rotation;
        // This bone doesn't inherit the spine's turn, so it is swung around the spine's position
        // by the same bend, which keeps its distance.
        if (HitReactionWeaponBone is { } weapon)
            weapon.SetWorld(spine.Position + Vector3.Transform(weapon.Position - spine.Position, bend), bend * weapon.Rotation);
    }

    /// <summary>
    /// Loaded means held by its sub-controller, whether visible or not.
    /// </summary>
    private EquipmentController? Loaded(ActiveEquipment equipment) => equipment switch
    {
        ActiveEquipment.Weapon => AttackAnimationController.CurrentWeapon,
        ActiveEquipment.Tool => GatherAnimationController.CurrentTool,
        ActiveEquipment.DragBox => DragBoxAnimationController.CurrentDragBox,
        ActiveEquipment.Nothing => null,
        _ => throw new ArgumentOutOfRangeException(nameof(equipment)),
    };

    private void StartAction(string trigger) => LowLevel.StartBuiltInAction(Animator.Hash(trigger), index: 0, speed: 1);
}
