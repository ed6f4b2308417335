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

    /// <summary>Each has the switch "Close".</summary>
    [Authored] private Animator[] _animators;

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
        Show();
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
        if (entered != IsShut)
            return;

        IsShut = !entered;
        GameManager?.SoundManager.PlaySound(IsShut ? _doorCloseSoundId : _doorOpenSoundId, Transform, is3D: true);
        Show();
    }

    private void PlayEffects()
    {
        if (_openFx is { IsPlaying: false })
            _openFx.Play();
        if (!_wasOpenedOnce)
            _openOnceFx?.Play();
        _wasOpenedOnce = true;
    }

    private void Show()
    {
        foreach (var animator in _animators)
            animator.SetBool(CloseParameter, IsShut);
        foreach (var blocker in _raycastBlockers)
            blocker.Enabled = IsShut;
    }
}
