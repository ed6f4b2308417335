using Murvel.Model.Pets;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>Reports the selected pet after two quick presses, the first of which may have been on another.</summary>
public sealed class DoubleClickPetListWidgetComponent(Action<PetModel> onDoubleClick) : PetListWidgetComponent
{
    private double _lastClickTime = double.NegativeInfinity;
    private PetModel? _selected;

    public override void Select(PetModel? petModel) => _selected = petModel;

    public override void OnPointerUp(IPetCell cell, double clickTime)
    {
        if (_selected is null || cell.Model is null)
            return;

        var isDouble = clickTime - _lastClickTime < PointerEvent.DoubleClickTime;
        _lastClickTime = clickTime;
        if (!isDouble)
            return;
        Broadcast(component => component.OnDoubleClick(cell));
        onDoubleClick(_selected);
    }
}
