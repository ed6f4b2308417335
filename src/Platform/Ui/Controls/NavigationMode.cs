namespace Murvel.Platform.Ui;

/// <summary>How keys and gamepads reach a control.</summary>
public enum NavigationMode
{
    /// <summary>Not at all.</summary>
    None,

    /// <summary>From the nearest neighbour in the direction that is pressed.</summary>
    Automatic,

    /// <summary>From above and below only: the way to either side leads past it.</summary>
    Vertical,
}
