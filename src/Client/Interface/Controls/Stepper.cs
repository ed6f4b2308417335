using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Keys enter the whole control: left and right change what it shows, up and down lead on.</summary>
public sealed class Stepper : Selectable
{
    /// <summary>Tells -1 for left and 1 for right.</summary>
    public event Action<int>? Stepped;

    public override void OnMove(MoveDirection direction)
    {
        if (direction is MoveDirection.Left or MoveDirection.Right)
            Stepped?.Invoke(direction == MoveDirection.Left ? -1 : 1);
        else
            base.OnMove(direction);
    }
}
