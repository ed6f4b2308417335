namespace Murvel.Model.Characters;

/// <summary>A view that shows the player's name.</summary>
public interface IPlayerEventSpecName
{
    void ReceiveUpdateState();
}
