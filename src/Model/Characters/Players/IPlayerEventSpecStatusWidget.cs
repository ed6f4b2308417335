namespace Murvel.Model.Characters;

/// <summary>A view that shows the state of the player's pets.</summary>
public interface IPlayerEventSpecStatusWidget
{
    void ReceiveCurrentPetChanged();

    void ReceivePetActivityChanged();
}
