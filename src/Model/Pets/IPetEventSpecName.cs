namespace Murvel.Model.Pets;

/// <summary>A label that shows a pet's name.</summary>
public interface IPetEventSpecName
{
    void ReceiveUpdateState();
}
