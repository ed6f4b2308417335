using Murvel.Client.Core;
using Murvel.Platform.Animation;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Characters;

/// <summary>The sound and the particles of a tool that runs for as long as it works.</summary>
public abstract class ToolLoopEffect : Component
{
    [Authored] private string _audioViewId = "";

    private GameManager? _gameManager;

    /// <summary>Moves its parts while it works.</summary>
    public Animator? Animator { get; set; }

    public ParticleRenderer[] ParticleSystems { get; set; } = [];

    public bool IsPlaying { get; private set; }

    public void Init(GameManager gameManager) => _gameManager = gameManager;

    public abstract void Dispose();

    /// <param name="clip">Of the animator, if it has that one.</param>
    protected void SetPlaying(bool playing, string clip)
    {
        if (playing == IsPlaying)
            return;

        IsPlaying = playing;
        Animator?.Play(clip);
        foreach (var particles in ParticleSystems)
        {
            if (playing)
                particles.Play();
            else
                particles.Stop();
        }

        if (_audioViewId.Length == 0)
            return;

        if (playing)
            _gameManager?.SoundManager.PlayLoopSound(_audioViewId, Transform, is3D: true);
        else
            _gameManager?.SoundManager.StopLoopSound(_audioViewId);
    }
}
