namespace Murvel.Client.Places;

/// <summary>An object that sets one of the location's saved switches, or answers to one.</summary>
public interface ITargetTriggerUser
{
    string TriggerId { get; }
}
