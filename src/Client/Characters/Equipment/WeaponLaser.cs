namespace Murvel.Client.Characters.Equipment;

/// <summary>A beam from the weapon to its target.</summary>
public sealed class WeaponLaser : Component
{
    private const string Sound = "mur_sound_weapon_laser";

    [Authored] private LineRenderer _lineRenderer;

    /// <summary>It is kept at the target, for an effect there.</summary>
    [Authored] private Transform? _targetTr;
    [Authored] private AudioSource? _audioSource;

    private GameManager? _manager;
    private Transform? _target;

    public bool IsPlaying => _target is not null;

    public void Init(GameManager manager)
    {
        _manager = manager;
        Stop();
    }

    /// <summary>A beam that is on only turns to the new target.</summary>
    public void Play(Transform target)
    {
        if (!IsPlaying && _audioSource is not null)
            _manager?.SoundManager.PlaySound(Sound, _audioSource);

        _target = target;
        Show(true);
        OnLateUpdate();
    }

    public void Stop()
    {
        _target = null;
        _audioSource?.Stop();
        Show(false);
    }

    public void Dispose()
    {
        Stop();
        _manager = null;
    }

    protected override void OnLateUpdate()
    {
        if (_target is null)
            return;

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

    private void Show(bool shown)
    {
        (_lineRenderer.Enabled, _lineRenderer.InWorld) = (shown, true);
        _targetTr?.Owner.SetActive(shown);
    }
}
