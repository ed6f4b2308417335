using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Hides what is only there for those who edit a scene.</summary>
public sealed class HideObjectRuntime : Component
{
    [Authored] private SceneObject _objectForHide;

    protected override void OnCreate() => _objectForHide.SetActive(false);
}
