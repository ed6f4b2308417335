using System.Collections;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Routines;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Keeps a part of a resource object hidden at first, while an effect announces it.</summary>
public sealed class LocationResourceDelayedShow : Component
{
    [Authored] private Renderer? _renderer;

    /// <summary>Seconds.</summary>
    [Authored] private float _delay = 1;

    protected override void OnStart()
    {
        if (_renderer is null)
            Stage.Log.Error("Renderer is null!", this);
        else
            Run(ShowLater(_renderer));
    }

    // Being switched off ends the wait, and the pool would lend it out unseen.
    protected override void OnDisable() => _renderer?.Enabled = true;

    private IEnumerator ShowLater(Renderer renderer)
    {
        renderer.Enabled = false;
        yield return Wait.Seconds(_delay);
        renderer.Enabled = true;
    }
}
