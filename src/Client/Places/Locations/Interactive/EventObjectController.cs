using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Decor that carries the looks of an event: an object for each state, and a percentage for each.</summary>
public sealed class EventObjectController : InteractibleObjectController
{
    [Authored] public SceneObject[] StateObjects { get; private set; } = [];

    [Authored] public float[] Percents { get; private set; } = [];

    /// <summary>The objects stay as the template has them.</summary>
    public void SetStates()
    {
    }
}
