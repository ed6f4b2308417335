namespace Murvel.Model.Players;

/// <summary>A view that shows the player's name.</summary>
public interface IPlayerEventSpecName
{
    void ReceiveUpdateState();
}
