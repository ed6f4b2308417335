/*
 * Hooks itself into tooltip cells, which can then ask GetTooltipModel what to show, and hides the
 * open tooltip when a pet starts to be dragged.
 */
using Murvel.Model.Interface;
using Murvel.Platform.Ui;

namespace Murvel.Client.Pets;

/// <summary>Gives the cells their tooltips.</summary>
public sealed class PetTooltipPetListWidgetComponent(IPetTooltipStrategy[] strategies) : PetListWidgetComponent
{
    public override void Subscribe(IPetCell cell) => (cell as IPetTooltipCell)?.PetTooltipComponent = this;

    public override void Unsubscribe(IPetCell cell) => (cell as IPetTooltipCell)?.PetTooltipComponent = null;

    public override void OnBeginDrag(PointerEvent pointer, IPetCell cell)
    {
        if (cell.Model is not null)
            Manager.UiManager.TooltipsController.Hide();
    }

    /// <summary>
    /// The order of strategies matters: they are asked in turn until one answers, and the later
    /// ones are not called.
    /// </summary>
    public ITooltipModel? GetTooltipModel(IPetTooltipCell cell) =>
        strategies.Select(strategy => strategy.GetTooltipModel(cell, Manager.RunningWorld))
            .FirstOrDefault(static model => model is not null);
}
