/*
 * Runs the life of a character's body: Init builds and connects the parts, the frame callbacks
 * drive them, and Dispose takes them down. Init first makes skeletons and companions, then
 * subscribes to the model, then starts movement, triggers and components. Frame work is done only
 * between the end of that set-up and disposal, guarded by _inited and IsDisposed. Each frame,
 * components and action views get their update first, and movement, commands and animation follow
 * in the late update.
 */
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Client.Places;
using Murvel.Model.Characters;
using Murvel.Model.Core;
using Murvel.Model.Pets;

namespace Murvel.Client.Characters;

/// <summary>
/// The body of one character in a scene. It binds a <see cref="CharacterModel"/> to skeletons, movement, commands and action
/// views. This file has the order of set-up, frame and teardown; the other concerns stand in files of their own.
/// </summary>
public sealed partial class GameCharacterController : ControllerBase, IWaterListener
{
    /// <summary>
    /// Empty until the companions are created, so loops over it are harmless before that.
    /// </summary>
    private CharacterComponent[] _characterComponents = [];
    private CharacterStatusController? _characterStatus;
    /// <summary>
    /// Turns true late in Init and stays true after Dispose, so checks for a live character need
    /// IsDisposed as well.
    /// </summary>
    private bool _inited;

    /// <summary>
    /// Looked up on first use and then kept; the container must be present on the object.
    /// </summary>
    public CharacterContainer CharacterContainer => field ??= Get<CharacterContainer>()!;

    public CharacterModel Model { get; private set; } = null!;

    public GameManager GameManager { get; private set; } = null!;

    public BattleController BattleController { get; private set; } = null!;

    public World World { get; private set; } = null!;

    public References References => World.References;

    public AvatarViewDescription AvatarView => Model.AvatarView;

    public CharacterModelView ModelView { get; private set; } = null!;

    public CharacterMovement Movement { get; private set; } = null!;

    public CharacterCommand Command { get; private set; } = null!;

    public CharacterVisibility Visibility { get; private set; } = null!;

    public CharacterAmbientSound AmbientSound { get; private set; } = null!;

    public DeathEffectController DeathEffectController { get; private set; } = null!;

    public CharacterComponentMarkerController CharacterMarker { get; private set; } = null!;

    public CharacterMinimapIconGroup MinimapIconGroup { get; } = new();

    public CharacterEmojiController? EmojiController { get; private set; }

    public float RotationSpeedModifier => 10;

    /// <summary>Whether a behaviour tree, and not the player, steers it while it is drunk.</summary>
    public bool IsDrunkBehaviourControl { get; set; }

    /// <summary>It is shown in a window.</summary>
    public bool PreviewMode { get; private set; }

    public bool IsDisposed { get; private set; }

    private bool IsRunningInScene => _inited && !IsDisposed && CurrentMetronome is not null;

    public void SetPreviewMode() => PreviewMode = true;

    /// <summary>Called once, right after the template was copied.</summary>
    public void Init(GameManager manager, BattleController battleController, CharacterModel model)
    {
        (GameManager, BattleController, Model, World) = (manager, battleController, model, manager.World!);
        _pooledInLivePool = model.CheckLivePoolDetached();
        // Skeletons come first, because the triggers and the water emitter below read the active
        // one.
        InitSkeletons();
        CreateCompanions();
        model.Drunk.SetDefaultState();
        // Characters other than the player start under the control of a behaviour tree.
        IsDrunkBehaviourControl = !model.IsPlayer;
        model.Stats.MoveSpeed.ResetWaterPressureLimit();
        // Done before FollowModel, so handlers don't react to the reset.
        model.States.SetDefaultState();
        FollowModel();
        Movement.Init(this);
        Command.Init();
        InitTriggers();
        // Components are set up in two rounds: BotInit here, before the character counts as ready,
        // and Init at the very end, when behaviour, skeleton and grid are in place.
        foreach (var component in _characterComponents)
            component.BotInit(this);

        // A character may already be dead when its body is made, and then it gets no move mode.
        if (model.IsDead)
            InitDeadState();
        else
            InitMoveMode();

        if (CharacterContainer.InitAmbientSound)
            AmbientSound.Init();

        UpdateDragboxPose();
        TODOHandleCustomizationMaterialChanged();
        MinimapIconGroup.Init(this);
        RecacheBaseSkeletonScales();
        OnModelScaleChanged(model.ModelScale);
        _characterStatus = new CharacterStatusController(manager, this);
        // From here on CheckUse, Dispose and the frame callbacks treat the character as ready,
        // though a few steps still follow.
        _inited = true;
        ChooseTexture();
        BindBehaviour();
        SetCurrentSkeletonActive();
        ShowBreath();
        // The speed is passed as a function, so the emitter can ask for the current value; a dead
        // character reports 0.
        CharacterContainer.WaterSplashEmitter?.Init(
            battleController, () => model.IsDead ? 0 : Movement.CurrentNormSpeed, ActiveSkeleton.GhostMesh is not null, model.Radius);
        InitGridPositions();
        foreach (var component in _characterComponents)
            component.Init(this);
    }

    /// <summary>Called once, before the object is destroyed.</summary>
    public void Dispose()
    {
        // Makes a second call, or one without Init, do nothing; the companions wouldn't exist in
        // the latter case.
        if (!_inited || IsDisposed)
            return;

        ForceEndMurvelAbility();
        // Subscriptions end early, so changes made to the model during teardown don't call
        // handlers on half-disposed parts.
        EndListening();
        DeathEffectController.Dispose();
        PreviewMode = false;
        Model.Worker?.SetEnabledForMasterMind(false);
        LeaveGrid();
        foreach (var component in _characterComponents)
            component.Dispose();

        StopAll();
        UnbindBehaviour();
        ActionViews.Dispose();
        DisposeCompanions();
        // Puts the scale back to 1, undoing what Init applied from the model.
        OnModelScaleChanged(1);
        DisposeTriggers();
        ResetFollowingParts(resetEntryPoint: true);
        // Set after the main teardown, so the steps above still run with the flag false.
        IsDisposed = true;
        CharacterContainer.WaterSplashEmitter?.Dispose();
        foreach (var skeleton in CharacterContainer.SkeletonContainers)
            skeleton.Dispose();
    }

    protected override void OnUpdate()
    {
        if (!IsRunningInScene)
            return;

        foreach (var component in _characterComponents)
            component.Update_();

        // The ability and the floating go on after death, so they stand before the check; emoji,
        // action views and the animator's water layer are for the living.
        TickMurvelAbility();
        ActiveSkeleton.WaterController?.UpdateFloating();
        if (Model.IsDead)
            return;

        EmojiController?.Update();
        ActionViews.Update();
        ActiveSkeleton.WaterController?.UpdateAnimatorWaterLayer();
    }

    protected override void OnLateUpdate()
    {
        if (!IsRunningInScene)
            return;

        // Movement and commands go first, then components, then animation. The following objects
        // come last, after whatever may still move the body in this frame.
        Movement.LateUpdate();
        Command.LateUpdate();
        foreach (var component in _characterComponents)
            component.LateUpdate_();

        Animation.ManualLateUpdate();
        UpdateFollowObjectTransforms();
    }

    /// <summary>
    /// Several constructors receive this controller while later companions are still null, so they
    /// mustn't reach for those. Movement gets just the manager here and meets the character in its
    /// own Init.
    /// </summary>
    private void CreateCompanions()
    {
        DeathEffectController = new DeathEffectController(this);
        ActionViews = new CharacterActionViews(this);
        _actionUpdateListAttachmentObject = new CharacterActionUpdateListAttachmentObject(BattleController, Model);
        ModelView = new CharacterModelView(Model);
        Movement = new CharacterMovement(GameManager);
        Command = new CharacterCommand(GameManager, this);
        Visibility = new CharacterVisibility(Model);
        AmbientSound = new CharacterAmbientSound(GameManager, Model);
        // Collected once; a component added to the object later gets no calls from here.
        _characterComponents = Owner.GetAll<CharacterComponent>();
        // Only pets have one, hence the null checks where it is used.
        EmojiController = Model.TryGetPetModel(out var pet) ? new CharacterEmojiController(this, pet) : null;
        CharacterMarker = new CharacterComponentMarkerController(World, Model);
    }

    /// <summary>
    /// The death effects and action views are missing from this list because Dispose ends them
    /// itself, at earlier points of its order.
    /// </summary>
    private void DisposeCompanions()
    {
        _characterStatus?.Dispose();
        _markerAttachmentObject?.Free();
        _actionUpdateListAttachmentObject?.Reset();
        Command.Dispose();
        Movement.Dispose();
        ModelView.Dispose();
        CharacterMarker.Dispose();
        EmojiController?.Dispose();
        MinimapIconGroup.Dispose();
        Visibility.Dispose();
        AmbientSound.Dispose();
        VisionOfSightController?.Dispose();
    }

    private void InitTriggers()
    {
        // Sizes the container from the model's radius and height before the triggers are started.
        CharacterContainer.FitTo(Model.Radius, Model.Height);
        CharacterContainer.TriggerEntity?.Init(this);
        CharacterContainer.EntryPointContainer?.EntryTrigger?.Init(this);
        CharacterContainer.ZoneTriggerEventManager?.Init(BattleController, Model);
        ActiveSkeleton.TriggerForceEntity?.Init(this);
    }

    /// <summary>
    /// Mirrors InitTriggers. The force trigger is that of the skeleton active now, so the order
    /// matters if the active skeleton is changed during teardown.
    /// </summary>
    private void DisposeTriggers()
    {
        CharacterContainer.TriggerEntity?.Dispose();
        CharacterContainer.EntryPointContainer?.EntryTrigger?.Dispose();
        CharacterContainer.ZoneTriggerEventManager?.Dispose();
        ActiveSkeleton.TriggerForceEntity?.Dispose();
    }
}
