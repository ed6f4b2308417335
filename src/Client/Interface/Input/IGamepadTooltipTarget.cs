namespace Murvel.Client.Interface;

/// <summary>A control that shows its tooltip while it is selected and the tooltip button is held.</summary>
public interface IGamepadTooltipTarget
{
    void HandleGamepadDown();

    void HandleGamepadUp();
}
