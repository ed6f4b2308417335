namespace Murvel.Client.Interface;

/// <summary>The events that the game reports. The design data says how each feels.</summary>
public static class VibrationEvent
{
    /// <summary>A murvel was caught.</summary>
    public const string CatchSuccess = "catch_success";
}
