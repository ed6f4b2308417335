namespace Murvel.Shared.Network.Presence;

/// <summary>Base of the presence messages.</summary>
public abstract class BaseCommand
{
}
