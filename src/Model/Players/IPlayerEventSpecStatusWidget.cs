namespace Murvel.Model.Players;

/// <summary>A view that shows the state of the player's pets.</summary>
public interface IPlayerEventSpecStatusWidget
{
    void ReceiveCurrentPetChanged();

    void ReceivePetActivityChanged();
}
