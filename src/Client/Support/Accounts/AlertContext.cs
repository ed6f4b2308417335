namespace Murvel.Client.Support;

/// <summary>What a caller attaches to an alert, to find it again with the answer.</summary>
public class AlertContext
{
}
