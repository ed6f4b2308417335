using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>A fire that a tree can light.</summary>
public sealed class KindlingController : BehaviourObjectController, IDecorInteract
{
    [Authored] private SceneObject _flames;

    public void DoAction() => _flames.SetActive(true);
}
