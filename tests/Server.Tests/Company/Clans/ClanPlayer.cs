/*
 * Plays one clan member over two channels: a socket for clan messages and HTTP posts for saves and
 * account commands. Connect makes a client, attaches the handlers that Hear has collected and logs
 * in; Ask and Refuse then send a request and wait until a callback has set their local result.
 * Messages that the server sends unasked gather in one list, from which TryHear and Next take them
 * by kind. The HTTP methods first get a session token, which goes into each form, and SaveAsync
 * packs a small save whose stash holds the things brought.
 */
using System.Globalization;
using System.Text;
using System.Text.Json.Nodes;
using Murvel.Shared.Network;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Tests.Company;

/// <summary>A player who talks to the clans by hand.</summary>
/// <param name="address">Of the server, which may change when it restarts.</param>
public sealed class ClanPlayer(Func<Uri> address, string name)
{
    /// <summary>Where the player's defender stands.</summary>
    public const string Post = "post_1";

    /// <summary>
    /// Shared by all players, which works because name, key and token travel with each request and
    /// not in the client.
    /// </summary>
    private static readonly HttpClient Http = new();

    /// <summary>
    /// Kept apart from the client because each Connect makes a new one, which needs the same
    /// handlers again.
    /// </summary>
    private readonly List<Action<TestClient>> _handlers = [];
    /// <summary>
    /// Messages of all kinds in the order of their arrival, until TryHear takes them or Connect
    /// clears them.
    /// </summary>
    private readonly List<object> _heard = [];
    private string _token = string.Empty;

    public string Name { get; } = name;

    public InitialClanInfo Info { get; private set; } = null!;

    public TestClient Client { get; private set; } = null!;

    public string MemberUid => Server.Core.Account.PublicUidOf(Name);

    /// <exception cref="IOException">The server doesn't answer.</exception>
    public ClanPlayer Connect()
    {
        // What the old connection brought must not pass for an answer of the new one.
        _heard.Clear();
        Client = TestClient.Create(new ClanCommandsRegistry(), $"ws://{address().Authority}/clans");
        // Null means that there is no result yet, so the wait below can tell this from a failed
        // attempt.
        bool? isConnected = null;
        Client.OnConnectHandler = result => isConnected = result;
        // Before the connection starts, so that nothing sent right after the login is missed.
        _handlers.ForEach(handle => handle(Client));
        Client.StartConnection();
        Client.Until(() => isConnected is not null);
        if (isConnected == false)
            throw new IOException("no connection");

        // The key is the one PostAsync puts into its path, so both channels speak for the same
        // account. Others see the level given here in a join request.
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
        _handlers.Add(client => client.SetCommandHandler<T>(_heard.Add));
        // Client is null until the first Connect, which then attaches the handler. Later only the
        // newest one is added, as the client has the earlier ones.
        if (Client is not null)
            _handlers[^1](Client);
        return this;
    }

    /// <summary>The next message of a kind, if there is one already.</summary>
    public T? TryHear<T>()
        where T : class
    {
        // Takes the oldest of its kind and leaves other kinds in place. If there is none, Remove
        // gets null, finds nothing and changes nothing.
        var found = _heard.OfType<T>().FirstOrDefault();
        _heard.Remove(found!);
        return found;
    }

    /// <summary>Waits for the next message of a kind.</summary>
    public T Next<T>()
        where T : class
    {
        T? found = null;
        // The condition itself removes the message from the list, so a second Next waits for a
        // second message.
        Client.Until(() => (found = TryHear<T>()) is not null);
        return found!;
    }

    public TReply Ask<TRequest, TReply>(TRequest request)
        where TRequest : class
        where TReply : class
    {
        TReply? reply = null;
        WsClient.ResponseFailed? failure = null;
        Client.SendRequest<TRequest, TReply>(request, answer => reply = answer, reason => failure = reason);
        // A lost connection ends the wait too. It gives an IOException, a refusal an
        // InvalidOperationException with the code, so callers can tell them apart.
        Client.Until(() => reply is not null || failure is not null || Client.Disconnects > 0);
        return reply ?? throw (failure is null ? new IOException("no answer") : new InvalidOperationException($"{failure.ErrorCode}: {failure.Message}"));
    }

    /// <summary>How a request is refused.</summary>
    public ResponseCode Refuse<TRequest>(TRequest request)
        where TRequest : class
    {
        WsClient.ResponseFailed? failure = null;
        // The reply type doesn't matter here, since any answer but a failure fails the test.
        Client.SendRequest<TRequest, SuccessResponse>(request, _ => Assert.Fail("granted"), reason => failure = reason);
        Client.Until(() => failure is not null);
        return failure!.ErrorCode;
    }

    public ClanInfoData Found(string clan) => Ask<CreateClanRequest, CreateClanResponse>(new()
    {
        Name = clan, WelcomeMessage = "Welcome", Language = "en", IconData = new ClanIconData(),
    }).ClanInfo!;

    /// <summary>Makes somebody a member of the clan that this player leads.</summary>
    public void TakeIn(ClanPlayer other)
    {
        // Finds the clan by its leader's name, so Single throws unless exactly one clan found has
        // this leader.
        var clan = Ask<SearchRequest, SearchResponse>(new()).Clans!.Single(clan => clan.LeaderName == Name).ClanUid;
        var request = other.Ask<JoinClanRequest, JoinClanResponse>(new() { ClanId = clan });
        Ask<AcceptJoinRequest, AcceptJoinResponse>(new() { RequestId = request.RequestId });
    }

    /// <summary>Uploads the save of a player who has come far enough to build, and has brought some things to buildings.</summary>
    public async Task SaveAsync(long revision, params IEnumerable<Brought> requests)
    {
        await StartSessionAsync();
        var (text, buffer) = (Encoding.UTF8.GetBytes(JSONUtil.ToJsonText(Describe(requests), minify: true)), Array.Empty<byte>());
        // The buffer may be longer than what was written to it, hence the cut to the returned
        // length. Length and checksum in the form are those of the compressed bytes.
        var length = CryptoApi.CompressToBuffer(text, text.Length, ref buffer);
        var archive = buffer[..length];
        var form = Form(
            ("progress_id", Name), ("revision", revision), ("ts", 1), ("data_version", 83), ("build_number", 1), ("save_index", 0),
            ("save_flags", (int)SaveFlags.ServerResources), ("length", archive.Length), ("checksum", BinaryHash.Hash(archive)));
        form.Add(new ByteArrayContent(archive), "data", "data.dat");
        // Shows only that the save was accepted. Whether the things in it were taken comes later
        // over the socket.
        Assert.Null((await PostAsync("save", form))["error"]);
    }

    /// <param name="data">A file that goes with it.</param>
    public async Task<JsonObject> CommandAsync(string command, byte[]? data, params (string Name, object Value)[] fields)
    {
        // Has to come before Form, which copies the token at once.
        await StartSessionAsync();
        var form = Form(fields);
        if (data is not null)
            form.Add(new ByteArrayContent(data), "data", "data.dat");
        return await PostAsync(command, form);
    }

    /// <summary>The account lives a month more.</summary>
    public async Task EndAccountAsync()
    {
        await StartSessionAsync();
        Assert.Null((await PostAsync("delete_account", Form()))["error"]);
    }

    private async Task StartSessionAsync()
    {
        // Asks for a token once and keeps it, also when the server restarts or the player connects
        // again.
        if (_token.Length == 0)
            _token = (string)(await PostAsync("get_session_token", Form()))["token"]!;
    }

    /// <summary>
    /// Level 20 of the story is what lets a leader build. Worn decides the kind of request: without
    /// it the things go to the building, with it to the defender at Post.
    /// </summary>
    private static RawNode Describe(IEnumerable<Brought> requests) => new()
    {
        ["player"] = new RawNode
        {
            ["battlepasses"] = new RawNode
            {
                ["story_battlepass"] = new RawNode { ["battlepass"] = new RawNode { ["level"] = 20 } },
            },
            ["clan_builder_request_stash_system"] = new RawNode
            {
                ["request_stashes"] = requests.Select(request => new RawNode
                {
                    ["_t"] = request.Worn is null ? "building_collection" : "defender_equip", ["index"] = request.Number, ["clan_id"] = request.ClanId,
                    ["resources"] = new RawNode { [request.Item] = request.Amount }, ["building_server_instance_id"] = request.Building,
                    ["defence_slot_id"] = Post, ["inventory_cell_id"] = "1", ["stored_stacks"] = new RawList { request.Worn },
                }).ToList(),
            },
        },
    };

    private MultipartFormDataContent Form(params (string Name, object Value)[] fields)
    {
        var form = new MultipartFormDataContent { { new StringContent(_token), "sessionToken" } };
        // The invariant culture keeps numbers the same on machines with other settings.
        foreach (var (name, value) in fields)
            form.Add(new StringContent(Convert.ToString(value, CultureInfo.InvariantCulture)!), name);
        return form;
    }

    private async Task<JsonObject> PostAsync(string command, HttpContent form)
    {
        // Asks for the address each time, as a restart can change it. The status isn't checked:
        // refusals are read from the "error" field of the JSON.
        using var response = await Http.PostAsync(new Uri(address(), $"main/{Name}/key of {Name}/{command}"), form);
        return JsonNode.Parse(await response.Content.ReadAsStringAsync())!.AsObject();
    }

    /// <param name="Worn">The item as it is, for the player's own defender.</param>
    public sealed record Brought(int Number, string? ClanId, string Building, string Item, int Amount, RawNode? Worn = null);
}
