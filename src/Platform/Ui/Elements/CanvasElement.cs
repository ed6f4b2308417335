using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>The root of an interface that covers the screen.</summary>
public sealed class CanvasElement : UiElement
{
    protected override void AddComponents(SceneObject target) => target.Add<Canvas>();
}
