using Murvel.Platform.Audio;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Fixtures.Clearing;

/// <summary>Lets steps be heard when the clips put a foot down; no sound comes twice in a row.</summary>
public sealed class StepSounds : Component
{
    [Authored] private AudioSource _feet;

    private int _last;

    public AudioClip[] Clips { get; set; } = [];

    private void OnFootstep()
    {
        if (Clips.Length == 0)
            return;
        _last = (_last + 1) % Clips.Length;
        _feet.Clip = Clips[_last];
        _feet.Play();
    }
}
