using System.Globalization;
using System.Text;
using System.Text.Json.Nodes;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Tests.Company;

/// <summary>A player who talks to the clans by hand.</summary>
public sealed class ClanPlayer(TestClans test, string name)
{
    private readonly List<object> _heard = [];

    public string Name { get; } = name;

    public InitialClanInfo Info { get; private set; } = null!;

    public TestClient Client { get; private set; } = null!;

    public string MemberUid => Server.Core.Account.PublicUidOf(Name);

    public ClanPlayer Connect()
    {
        _heard.Clear();
        Client = TestClient.Create(new ClanCommandsRegistry(), $"ws://{test.Server.Address.Authority}/clans").Connect();
        Info = Ask<Authenticate, InitialClanInfo>(new()
        {
            Uid = Name, Auth = "key of " + Name, BuildNumber = 1, PersonData = new ClanPersonData { UserName = Name, Level = 20 },
        });
        return this;
    }

    /// <summary>From now on, remembers what the server tells of this kind.</summary>
    public ClanPlayer Hear<T>()
        where T : class
    {
        Client.SetCommandHandler<T>(_heard.Add);
        return this;
    }

    /// <summary>Waits for the next message of a kind.</summary>
    public T Next<T>()
        where T : class
    {
        T? found = null;
        Client.Until(() => (found = _heard.OfType<T>().FirstOrDefault()) is not null);
        _heard.Remove(found!);
        return found!;
    }

    public TReply Ask<TRequest, TReply>(TRequest request)
        where TRequest : class
        where TReply : class
    {
        TReply? reply = null;
        WsClient.ResponseFailed? failure = null;
        Client.SendRequest<TRequest, TReply>(request, answer => reply = answer, reason => failure = reason);
        Client.Until(() => reply is not null || failure is not null);
        return reply ?? throw new InvalidOperationException($"{failure!.ErrorCode}: {failure.Message}\n{string.Join('\n', test.Failures)}");
    }

    /// <summary>How a request is refused.</summary>
    public ResponseCode Refuse<TRequest>(TRequest request)
        where TRequest : class
    {
        WsClient.ResponseFailed? failure = null;
        Client.SendRequest<TRequest, SuccessResponse>(request, _ => Assert.Fail("granted"), reason => failure = reason);
        Client.Until(() => failure is not null);
        return failure!.ErrorCode;
    }

    public ClanInfoData Found(string clan) => Ask<CreateClanRequest, CreateClanResponse>(new()
    {
        Name = clan, WelcomeMessage = "Welcome", Language = "en", IconData = new ClanIconData(),
    }).ClanInfo!;
}
