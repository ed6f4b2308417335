using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>Reports the selected pet after two quick presses.</summary>
public sealed class DoubleClickPetListWidgetComponent(Action<PetModel> onDoubleClick) : PetListWidgetComponent
{
    /// <summary>Seconds.</summary>
    private const double DoubleClickTime = 0.25;

    private double _lastClickTime = double.NegativeInfinity;
    private PetModel? _selected;

    public override void Select(PetModel? petModel) => _selected = petModel;

    public override void OnPointerUp(IPetCell cell, double clickTime)
    {
        if (_selected is null || cell.Model is null)
            return;

        var isDouble = clickTime - _lastClickTime < DoubleClickTime;
        _lastClickTime = clickTime;
        if (isDouble)
            onDoubleClick(_selected);
    }
}
