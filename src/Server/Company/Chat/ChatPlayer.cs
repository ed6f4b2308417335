using Murvel.Server.Core;

namespace Murvel.Server.Company;

/// <summary>Somebody who is connected to the chat.</summary>
public sealed record ChatPlayer(Account Account, ChatSocket Socket)
{
    public string Uid => Account.Uid;
}
