using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Client.Pets;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>Holds what all windows share and what lies over them.</summary>
public sealed class UiManager : ManagerBase
{
    [Authored] private NotifyManager _notifyManager;
    [Authored] private TooltipsController _tooltipsController;
    [Authored] private DragAndDropCellController _dragAndDropCell;

    /// <summary>Holds the tutorial's bubbles and its hand, over all windows.</summary>
    [Authored]
    public SceneObject TutorialHighlightRoot { get; private set; }

    public NotifyManager NotifyManager => _notifyManager;

    public TooltipsController TooltipsController => _tooltipsController;

    /// <summary>The picture that follows the pointer while a stack is dragged.</summary>
    public DragAndDropCellController DragAndDropCellController => _dragAndDropCell;

    [Authored] public PetDragAndDropCellController PetDragAndDropCellController { get; private set; }

    public InventoryViewModel InventoryViewModel { get; } = new();

    public WarehouseViewModel WarehouseViewModel { get; } = new();

    internal ClickTooltipSharedState OpenTooltip { get; } = new();

    public void Init(GameManager manager)
    {
        NotifyManager.Init();
        TooltipsController.Init(manager);
        TooltipsController.TouchedOutside += OpenTooltip.HandleOutsideTouch;
        manager.Settings.Development.AddPanels?.Invoke(manager);
    }
}
