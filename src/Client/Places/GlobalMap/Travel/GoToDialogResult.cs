namespace Murvel.Client.Places;

/// <summary>What the player chose in the travel window.</summary>
public enum GoToDialogResult { Cancel, Show, Walk, Run, Ride, Wagon, Support, CancelWalk, SpeedUp }
