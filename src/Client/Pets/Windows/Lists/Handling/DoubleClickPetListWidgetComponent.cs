using Murvel.Model.Pets;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>Reports the selected pet after two quick presses.</summary>
public sealed class DoubleClickPetListWidgetComponent(Action<PetModel> onDoubleClick) : PetListWidgetComponent
{
    private double _lastClickTime = double.NegativeInfinity;
    private PetModel? _lastClicked;
    private PetModel? _selected;

    public override void Select(PetModel? petModel) => _selected = petModel;

    public override void OnPointerUp(IPetCell cell, double clickTime)
    {
        if (_selected is null || cell.Model is null)
            return;

        var isDouble = cell.Model == _lastClicked && clickTime - _lastClickTime < PointerEvent.DoubleClickTime;
        (_lastClicked, _lastClickTime) = (isDouble ? null : cell.Model, clickTime);
        if (isDouble)
            onDoubleClick(_selected);
    }
}
