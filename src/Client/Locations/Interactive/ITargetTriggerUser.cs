namespace Murvel.Client.Locations.Interactive;

/// <summary>An object that sets one of the location's saved switches, or answers to one.</summary>
public interface ITargetTriggerUser
{
    string TriggerId { get; }
}
