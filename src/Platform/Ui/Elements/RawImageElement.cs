using Murvel.Platform.Objects;

namespace Murvel.Platform.Ui;

/// <summary>The place of a texture, such as the picture of another camera. It lets pointers through.</summary>
public sealed class RawImageElement : UiElement
{
    protected override void AddComponents(SceneObject target) => target.Add<RawImage>(image => image.RaycastTarget = false);
}
