namespace Murvel.Client.Support;

/// <summary>An outside service where people answer players.</summary>
public interface ISupportDesk
{
    /// <param name="screenshot">A picture as a file; none if there is none.</param>
    /// <param name="onEnd">Gets none if the ticket was filed, else the error. On any thread.</param>
    void CreateRequest(SupportTicket ticket, byte[]? screenshot, Action<string?> onEnd);
}

/// <param name="Fields">Values by the numbers of the desk's own fields.</param>
public sealed record SupportTicket(
    string Subject, string Comment, string RequesterName, string RequesterEmail, IReadOnlyDictionary<long, string> Fields);
