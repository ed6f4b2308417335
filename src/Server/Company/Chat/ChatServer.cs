/*
 * Carries one chat connection from its first byte to its end. AcceptAsync takes a place for the
 * caller, then lets the socket hand each message to Handle. The first has to be a valid login,
 * which enters the player into the rooms and creates the ChatRequests that answers all later ones.
 * The posting limits and the login pace are shared by all connections, so they live as long as the
 * server.
 */
using System.Net;
using Microsoft.AspNetCore.Connections;
using Murvel.Server.Core;
using Murvel.Shared.Network.Chat;
using Murvel.Shared.Network.Dialog;

namespace Murvel.Server.Company;

/// <summary>Lets players into the chat, which has a port of its own.</summary>
public sealed class ChatServer(
    AccountStore accounts, Database database, ProfileStore profiles, ChatRooms rooms, GameServerOptions options, SocketMemory memory,
    IHostApplicationLifetime lifetime) : IDisposable
{
    private readonly SocketPlaces _places = new(options);
    private readonly ChatPosts _posts = new(options.Time);
    private readonly LoginPace _pace = new();

    public async Task AcceptAsync(ConnectionContext connection)
    {
        var caller = (connection.RemoteEndPoint as IPEndPoint)?.Address;
        using var place = _places.TryTake(caller);
        if (place is null)
            return;

        // One token ends the connection both when the application stops and when the login takes
        // too long.
        using var stop = CancellationTokenSource.CreateLinkedTokenSource(lifetime.ApplicationStopping);
        stop.CancelAfter(options.LoginTime);
        var socket = new ChatSocket(connection, memory);
        ChatPlayer? player = null;
        ChatRequests? requests = null;
        try
        {
            await socket.RunAsync(Handle, stop.Token);
        }
        catch (Exception e)
        {
            // Without its message, which may hold what a player has written.
            options.Log($"chat: a connection failed, {e.GetType().Name}\n{e.StackTrace}");
        }
        finally
        {
            // Nobody was entered if the login failed. If a newer connection has replaced this one,
            // the rooms keep the newer.
            if (player is not null)
                rooms.Leave(player);
        }

        async ValueTask Handle(BaseMessage message)
        {
            // That requests is set is the sign that the login is done.
            if (requests is not null)
            {
                await requests.AnswerAsync(message);
                return;
            }

            // The pace is asked last, so only a proven account's logins count towards it.
            if (message is not ConnectQueryMessage query || await LoginAsync(socket, query) is not { } uid || !_pace.MayEnter(uid))
                throw new InvalidDataException("Nobody has logged in.");

            // Lifts the login's time limit; the application's stopping still ends the connection.
            stop.CancelAfter(Timeout.InfiniteTimeSpan);
            place.Admit();
            // Entering comes before the greeting, and ends the account's earlier connection.
            rooms.Enter(player = new ChatPlayer(uid, socket, Callers.NetworkOf(caller)));
            requests = new ChatRequests(player, database, profiles, rooms, _posts, options.Time);
            socket.Send(new ConnectMessage { IsOK = true, ResponseTo = query.Id });
            await requests.GreetAsync();
        }
    }

    public void Dispose()
    {
        _places.Dispose();
        _posts.Dispose();
        _pace.Dispose();
    }

    /// <summary>The session's token proves who it is: nothing hides what comes over this line, and the token alone opens nothing else.</summary>
    private async Task<string?> LoginAsync(ChatSocket socket, ConnectQueryMessage query)
    {
        var (isKnownVersion, uid) = (query.Version == ChatConstants.TransportVersion, query.Token ?? "");
        if (isKnownVersion && await accounts.IsSessionAsync(uid, query.Auth ?? ""))
            return uid;

        socket.Send(isKnownVersion
            ? new ErrorMessage { Code = ErrorCodeValues.AUTH_FAILED, Message = "access denied" }
            : new ErrorMessage { Code = ErrorCodeValues.VERSION_MISMATCH, Message = "another version of the game is needed" });
        // The client gets the reason first and then the reply to its query; the null makes Handle
        // throw.
        socket.Send(new ConnectMessage { ResponseTo = query.Id });
        return null;
    }
}
