using Murvel.Model.Pets;

namespace Murvel.Client.Pets;

/// <summary>Tells the list of presses on its cells.</summary>
public sealed class ClickPetListWidgetComponent(Action<PetModel>? onClicked) : PetListWidgetComponent
{
    public override void Subscribe(IPetCell cell) => (cell as IPetClickableCell)?.ClickComponent = this;

    public override void Unsubscribe(IPetCell cell) => (cell as IPetClickableCell)?.ClickComponent = null;

    public void Click(IPetCell cell)
    {
        Broadcast(component => component.OnClick(cell));
        if (cell.Model is { } pet)
            onClicked?.Invoke(pet);
    }

    /// <summary>Keys have moved onto the cell. In a list that has one selected pet, that selects it, but it isn't looked at yet.</summary>
    public void Reach(IPetCell cell)
    {
        if (Widget.SelectsOne && cell.Model is { } pet)
            Widget.ForceSelect(pet);
    }

    public void PointerUp(IPetCell cell, double clickTime) => Broadcast(component => component.OnPointerUp(cell, clickTime));
}
