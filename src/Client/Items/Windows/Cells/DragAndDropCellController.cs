/*
 * Shows the icon of the dragged stack, moves it with the pointer and hides it again. Visibility is
 * kept in the root object alone, which IsActive reads, so there is no separate flag to keep in
 * step.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Model.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Items;

/// <summary>The picture that follows the pointer while a stack is dragged.</summary>
public sealed class DragAndDropCellController : ControllerBase
{
    [Authored] private Image _stackIcon;
    [Authored] private Image _secondIcon;
    [Authored] private SceneObject _root;

    public bool IsActive => _root.ActiveSelf;

    public void Show(InventoryStackDescription item)
    {
        _stackIcon.SetSprite(item.Sprite);
        _secondIcon.SetSprite(item.SecondSprite);
        _root.SetActive(true);
    }

    /// <summary>
    /// Only X and Y come from the pointer; Z is kept, so the picture stays at its depth.
    /// </summary>
    public void Follow(PointerEvent pointer) => Transform.Position = new Vector3(pointer.Position, Transform.Position.Z);

    public void Hide() => _root.SetActive(false);
}
