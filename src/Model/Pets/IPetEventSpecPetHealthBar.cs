namespace Murvel.Model.Pets;

/// <summary>A bar that shows a pet's health.</summary>
public interface IPetEventSpecPetHealthBar
{
    void ReceiveUpdateState();
}
