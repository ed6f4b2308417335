namespace Murvel.Platform.Ui;

/// <summary>How keys and gamepads reach a control.</summary>
public enum NavigationMode
{
    /// <summary>Not at all.</summary>
    None,

    /// <summary>From the nearest neighbour in the direction that is pressed.</summary>
    Automatic,
}
