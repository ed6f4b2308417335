/*
 * Runs a real game server for the tests and speaks to it over HTTP as a client would. StartAsync
 * builds the object and lets RestartAsync create the server, over a port or through an in-process
 * handler. A test then logs in, which yields an account path such as "main/7/abc/" that goes in
 * front of later commands. Session tokens are remembered under that path, and PostAsync adds them
 * to requests. Disposal stops the server and deletes its folder.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text.Json.Nodes;
using Murvel.Shared.Serialization;
using Murvel.Worlds;

namespace Murvel.Server.Tests;

/// <summary>A game server on a free port, with a folder that goes with it.</summary>
public sealed class TestServer : IAsyncDisposable
{
    /// <summary>The computer may be busy with other things.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromMinutes(10);

    /// <summary>
    /// Replaced on each start without a port, because the handler it sends through belongs to one
    /// server.
    /// </summary>
    private HttpClient _http = new() { Timeout = Patience };
    /// <summary>
    /// Keys are account paths with their closing slash, just as LoginAsync returns them.
    /// </summary>
    private readonly ConcurrentDictionary<string, string> _tokens = new();
    /// <summary>
    /// Kept for the object's lifetime, so that a restarted server gets the same changes as the
    /// first one.
    /// </summary>
    private Func<GameServerOptions, GameServerOptions>? _change;
    private GameServer _server = null!;

    public string Folder { get; } = Directory.CreateTempSubdirectory("murvel").FullName;

    public string DataFolder => Path.Combine(Folder, "data");

    public string Packages => Path.Combine(Folder, "packages");

    /// <summary>
    /// Without a port the host name is just a base that makes relative paths absolute; the requests
    /// go to the server's handler.
    /// </summary>
    public Uri Address => HasPort ? _server.Address : new Uri("http://own.example/");

    /// <summary>Otherwise only this process reaches it, as a game does its own server.</summary>
    public bool HasPort { get; private init; } = true;

    public static async Task<TestServer> StartAsync(Func<GameServerOptions, GameServerOptions>? change = null, bool hasPort = true)
    {
        var server = new TestServer { _change = change, HasPort = hasPort };
        await server.RestartAsync();
        return server;
    }

    /// <summary>
    /// Folder and tokens outlive the restart, so a test can see what the new server still knows.
    /// The action runs after the old server is disposed and before the next is created, when the
    /// files can be altered.
    /// </summary>
    public async Task RestartAsync(Action? whileDown = null)
    {
        // StartAsync calls this before any server exists.
        if (_server is not null)
            await _server.DisposeAsync();
        whileDown?.Invoke();
        var options = new GameServerOptions
        {
            DataFolder = DataFolder, PackagesFolder = Packages, Design = TestContent.References, NewAccountsPerMinute = int.MaxValue, UploadTime = Patience,
        };
        // A change that returns null leaves the default options in force.
        options = _change?.Invoke(options) ?? options;
        _server = await (HasPort ? GameServer.StartAsync(options) : GameServer.CreateAsync(options));
        if (!HasPort)
            _http = new HttpClient(_server.Handler) { Timeout = Patience };
    }

    public async Task<string> GetAsync(string path)
    {
        // A failing status comes back as its number, such as "404", so tests can compare it like
        // any other answer.
        using var response = await _http.GetAsync(new Uri(Address, path));
        return response.IsSuccessStatusCode ? await response.Content.ReadAsStringAsync() : $"{(int)response.StatusCode}";
    }

    /// <summary>With the token of the account's session, unless the request has one of its own.</summary>
    public async Task<JsonObject> PostAsync(string path, HttpContent? content = null, HttpClient? http = null)
    {
        // The text up to the last slash is the key: "main/7/abc/save" looks up "main/7/abc/". A
        // path with a query is sent as it stands, which lets a test give a wrong token or none.
        if (_tokens.TryGetValue(path[..(path.LastIndexOf('/') + 1)], out var token) && !path.Contains('?'))
            path += "?sessionToken=" + token;
        using var response = await (http ?? _http).PostAsync(new Uri(Address, path), content);
        // The status is not looked at, so an error answer must be a JSON object too, or this
        // throws.
        return JsonNode.Parse(await response.Content.ReadAsStringAsync())!.AsObject();
    }

    /// <summary>Makes an account; its path begins all its commands.</summary>
    public async Task<string> LoginAsync()
    {
        var account = JsonNode.Parse(await GetAsync("auth/login"))!;
        var path = $"main/{account["uid"]}/{account["auth"]}/";
        await StartSessionAsync(path);
        return path;
    }

    /// <summary>
    /// The first call for an account goes out without a token; a later one carries the old token
    /// and then replaces it.
    /// </summary>
    public async Task<string> StartSessionAsync(string account) =>
        _tokens[account] = (string)(await PostAsync(account + "get_session_token"))["token"]!;

    public string TokenOf(string account) => _tokens[account];

    public Task<JsonObject> SaveAsync(string account, byte[] archive, long revision, params (string Name, string Value)[] changes) =>
        PostAsync(account + "save", FormOf(archive, revision, changes));

    /// <param name="upload">Makes something else of the request's content.</param>
    /// <param name="from">The caller's address.</param>
    public async Task<JsonObject> SaveAsync(
        string account, byte[] archive, long revision, Func<byte[], HttpContent>? upload = null, IPAddress? from = null)
    {
        // An own client is needed because the source address is set while connecting. With no
        // address given it stays null and PostAsync takes the shared one. This opens a TCP
        // connection, so the server must have a port.
        using var http = from is null ? null : new HttpClient(new SocketsHttpHandler { ConnectCallback = (context, cancel) => ConnectFromAsync(from, context, cancel) }) { Timeout = Patience };
        HttpContent content = FormOf(archive, revision, []);
        if (upload is not null)
        {
            // The type header holds the multipart boundary; without it the server could not split
            // the replaced content into its fields.
            var (type, bytes) = (content.Headers.ContentType, await content.ReadAsByteArrayAsync());
            content = upload(bytes);
            content.Headers.ContentType = type;
        }

        return await PostAsync(account + "save", content, http);
    }

    private static async ValueTask<Stream> ConnectFromAsync(IPAddress from, SocketsHttpConnectionContext context, CancellationToken cancel)
    {
        var socket = new Socket(SocketType.Stream, ProtocolType.Tcp);
        // Binding must come before connecting to fix the source address, which has to be one of
        // this machine's. Port 0 lets the system pick a free one.
        socket.Bind(new IPEndPoint(from, 0));
        await socket.ConnectAsync(context.DnsEndPoint, cancel);
        return new NetworkStream(socket, ownsSocket: true);
    }

    private static MultipartFormDataContent FormOf(byte[] archive, long revision, (string Name, string Value)[] changes)
    {
        // Length and checksum are taken from the archive, so they agree with it until a change
        // overrides them.
        var fields = new Dictionary<string, string>
        {
            ["progress_id"] = "p", ["revision"] = $"{revision}", ["ts"] = "1.5", ["data_version"] = "83", ["build_number"] = "1381",
            ["save_index"] = "0", ["save_flags"] = "1", ["length"] = $"{archive.Length}", ["checksum"] = $"{BinaryHash.Hash(archive)}",
        };
        // A change replaces the default of the same name or adds a new field; of two with one name
        // the later wins.
        foreach (var (name, value) in changes)
            fields[name] = value;

        var form = new MultipartFormDataContent { { new ByteArrayContent(archive), "data", "data.dat" } };
        foreach (var (name, value) in fields)
            form.Add(new StringContent(value), name);
        return form;
    }

    public async ValueTask DisposeAsync()
    {
        // The server goes first, as it may still hold files in the folder.
        await _server.DisposeAsync();
        _http.Dispose();
        Directory.Delete(Folder, recursive: true);
    }
}
