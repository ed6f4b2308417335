/*
 * Holds the one drag in progress: the cell it began in, the portrait and the events that lists
 * listen to. OnDragBegin sets the cell and shows the portrait, OnDrag moves it, OnDragEnd clears
 * the cell and hides it, and IsActive follows from the cell alone.
 */
using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>The portrait that follows the pointer while a pet is dragged; one serves all lists.</summary>
public sealed class PetDragAndDropCellController : ControllerBase
{
    [Authored] private SceneObject _root;
    [Authored] private Image _icon;

    public event Action<PointerEvent>? OnDragEvent;

    public event Action? OnDragEndEvent;

    /// <summary>Where the drag began.</summary>
    [NotAuthored]
    public IPetCell? CellModel { get; private set; }

    public bool IsActive => CellModel is not null;

    public void OnDragBegin(IPetCell cell)
    {
        CellModel = cell;
        _icon.SetSprite(cell.Model?.SkinDescription.GetIcon(cell.Model.CharacterModel.Customization.IsShiny));
        _root.SetActive(true);
    }

    public void OnDrag(PointerEvent pointer)
    {
        Transform.Position = new Vector3(pointer.Position, Transform.Position.Z);
        OnDragEvent?.Invoke(pointer);
    }

    /// <summary>
    /// Also called by a list that hides with no drag going on, so listeners must put up with an end
    /// event that had no beginning.
    /// </summary>
    public void OnDragEnd()
    {
        CellModel = null;
        _root.SetActive(false);
        OnDragEndEvent?.Invoke();
    }
}
