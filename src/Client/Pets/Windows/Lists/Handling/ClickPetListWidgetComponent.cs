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

    public void PointerUp(IPetCell cell, double clickTime) => Broadcast(component => component.OnPointerUp(cell, clickTime));
}
