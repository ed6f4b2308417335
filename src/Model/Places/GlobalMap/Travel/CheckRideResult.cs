namespace Murvel.Model.Places;

/// <summary>Whether a ride can be taken, or why not.</summary>
public enum CheckRideResult { Avalable, NotEnoughFuel, NotEnoughTime, NoTransport, NotSupportedLocation }
