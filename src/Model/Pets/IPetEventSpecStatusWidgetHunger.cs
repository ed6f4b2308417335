namespace Murvel.Model.Pets;

/// <summary>A widget that shows a pet's hunger.</summary>
public interface IPetEventSpecStatusWidgetHunger
{
    void ReceiveHungerChanged(PetModel petModel);
}
