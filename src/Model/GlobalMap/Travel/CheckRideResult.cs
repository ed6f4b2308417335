namespace Murvel.Model.GlobalMap.Travel;

/// <summary>Whether a ride can be taken, or why not.</summary>
public enum CheckRideResult { Avalable, NotEnoughFuel, NotEnoughTime, NoTransport, NotSupportedLocation }
