using Murvel.Client.Core;
using Murvel.Platform.Animation;
using Murvel.Platform.Audio;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>A beam from the weapon to its target.</summary>
public sealed class WeaponLaser : Component, ILateUpdatableSceneObject
{
    private const string Sound = "mur_sound_weapon_laser";

    [Authored] private LineRenderer _lineRenderer;

    /// <summary>Metres. The clips "Start" and "Stop" change it by scaling the line's object.</summary>
    [Authored] private float _width = 0.05f;

    [Authored] private Animator _animator;

    /// <summary>It is kept at the target, for an effect there.</summary>
    [Authored] private Transform? _targetTr;

    [Authored] private AudioSource? _audioSource;

    private GameManager? _manager;
    private Transform? _target;

    public bool IsPlaying => _target is not null;

    public void Init(GameManager manager)
    {
        _manager = manager;
        _targetTr?.Owner.SetActive(false);
        OnStoppedAnimCb();
    }

    /// <summary>A beam that is on only turns to the new target.</summary>
    public void Play(Transform target)
    {
        if (!IsPlaying)
            Switch(on: true);
        _target = target;
        LateUpdate_();
    }

    public void Stop()
    {
        if (IsPlaying)
            Switch(on: false);
        _target = null;
    }

    /// <summary>Called at the end of the clip "Stop".</summary>
    public void OnStoppedAnimCb()
    {
        _lineRenderer.Enabled = IsPlaying;
        if (!IsPlaying)
            _manager?.SceneObjectUpdater.Unregister(this, nameof(WeaponLaser));
    }

    public void Dispose()
    {
        Stop();
        OnStoppedAnimCb();
        _manager = null;
    }

    public void LateUpdate_()
    {
        _lineRenderer.Width = _width * _lineRenderer.Transform.LocalScale.X;
        if (!_target.Alive())
        {
            Stop();
            return;
        }

        _lineRenderer.Points.Clear();
        _lineRenderer.Points.Add(Transform.Position);
        _lineRenderer.Points.Add(_target.Position);
        _targetTr?.Position = _target.Position;
    }

    private void Switch(bool on)
    {
        _animator.Play(on ? "Start" : "Stop");
        _targetTr?.Owner.SetActive(on);
        (_lineRenderer.Enabled, _lineRenderer.InWorld) = (true, true);
        if (!on)
        {
            _audioSource?.Stop();
            return;
        }

        // The last beam may still be fading.
        _manager?.SceneObjectUpdater.Unregister(this, nameof(WeaponLaser));
        _manager?.SceneObjectUpdater.Register(this, nameof(WeaponLaser));
        if (_audioSource is not null)
            _manager?.SoundManager.PlaySound(Sound, _audioSource);
    }
}
