using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>The dust behind a running bird.</summary>
public sealed class FxTurkey : Component
{
    [Authored] private ParticleRenderer _runFx;

    /// <param name="on">A clip's event has no truth values: 0 stops it.</param>
    public void PlayTurkeyFX(int on)
    {
        if (on != 0)
            _runFx.Play();
        else
            _runFx.Stop();
    }
}
