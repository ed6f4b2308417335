using Murvel.Client.Core;
using Murvel.Platform.Animation;
using Murvel.Platform.Physics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>A door that opens when somebody comes, and shuts when somebody goes. Its decor or building starts and ends it.</summary>
public class LocationDoorController : IsolatedPropsLogic
{
    private const string CloseParameter = "Close";

    [Authored] private TriggerEventManager _triggerEventManager;

    /// <summary>Those that move when it opens. Each has the switch "Close".</summary>
    [Authored] private Animator[] _openAnimators = [];

    /// <summary>Those that move when it shuts; a door without any stays open.</summary>
    [Authored] private Animator[] _closeAnimators = [];

    /// <summary>Stop attacks while it is shut.</summary>
    [Authored] private Collider[] _raycastBlockers = [];

    /// <summary>It is locked for good.</summary>
    [Authored] private bool _closed;

    [Authored] private string _doorOpenSoundId = "brk_door_open";
    [Authored] private string _doorCloseSoundId = "brk_door_open";
    [Authored] private ParticleRenderer? _openFx;
    [Authored] private ParticleRenderer? _openOnceFx;

    private bool _wasOpenedOnce;

    [NotAuthored] public bool IsShut { get; private set; } = true;

    protected override void OnInit(GameManager manager, BattleController battle)
    {
        _triggerEventManager.Init(this);
        Listen(_triggerEventManager, nameof(_triggerEventManager.OnContactsChanged), OnContactsChanged);
        Move([.. _openAnimators, .. _closeAnimators], IsShut);
    }

    protected override void OnDispose()
    {
        EndListening();
        _triggerEventManager.Dispose();
    }

    private void OnContactsChanged(TriggerEventManager trigger, TriggerEntity entity, bool entered, bool destruction)
    {
        if (_closed)
            return;
        if (entered)
            PlayEffects();
        if (entered == IsShut)
            GameManager?.SoundManager.PlaySound(entered ? _doorOpenSoundId : _doorCloseSoundId, Transform, is3D: true);
        Move(entered ? _openAnimators : _closeAnimators, shut: !entered);
    }

    private void PlayEffects()
    {
        if (_openFx is { IsPlaying: false })
            _openFx.Play();
        if (!_wasOpenedOnce)
            _openOnceFx?.Play();
        _wasOpenedOnce = true;
    }

    private void Move(Animator[] animators, bool shut)
    {
        if (animators.Length > 0)
            IsShut = shut;
        foreach (var animator in animators)
            animator.SetBool(CloseParameter, shut);
        foreach (var blocker in _raycastBlockers)
            blocker.Enabled = shut;
    }
}
