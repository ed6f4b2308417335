namespace Murvel.Model.Places;

/// <summary>A way of travelling; the numbers are saved.</summary>
public enum GlobalMapMovementType { None, Walk, Run, Ride, Wagon, Boat }
