using System.Net;

namespace Murvel.Server.Company;

/// <summary>A message connection.</summary>
/// <param name="Admit">To be called once the caller has logged in.</param>
public sealed record SocketVisit(MessageSocket Socket, IPAddress? Caller, Action Admit);
