/*
 * Plays a clan member who brings items and takes gold at random, and who can lose everything since
 * the last save. Two states carry this: _now is the running game, _saved what would survive a
 * kill. SaveAsync copies _now to _saved before it sends, Restart goes back to _saved, and Listen
 * applies the server's answers to _now only. PlayAsync runs until the server is gone; SettleAsync
 * must follow before the totals can be compared.
 */
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.Building;
using Murvel.Worlds;
using static Murvel.Server.Tests.Company.ClanPlayer;

namespace Murvel.Server.Tests.Company;

/// <summary>
/// What a game does for a player in a clan: it writes each save down before it sends it, and goes on from the last one when it was
/// killed.
/// </summary>
public sealed class ClanGame(Func<Uri> address, string name, string clan, int seed)
{
    public const int ItemsAtStart = 100_000;

    public static readonly string Item = TestContent.References.Buildings["clan_hq_1"].Collection!.Collections.Keys.First();

    /// <summary>
    /// Shared by all games, which may run at once, so no two requests get the same number.
    /// </summary>
    private static int _lastNumber;

    private readonly Random _random = new(seed);
    private readonly ClanPlayer _player = new ClanPlayer(address, name).Hear<ResourceConfirmationChanged>();
    private State _saved = new(0, ItemsAtStart, []);
    private State _now = new(0, ItemsAtStart, []);

    /// <summary>
    /// Items in unanswered requests are already taken off, so this is final only after SettleAsync.
    /// </summary>
    public int Items => _now.Items;

    /// <summary>
    /// Not part of State: a restart doesn't give back gold that the server has paid out.
    /// </summary>
    public int GoldTaken { get; private set; }

    /// <summary>How often the server has answered it.</summary>
    public int Acts { get; private set; }

    /// <summary>Goes on until it is told to stop, or nobody answers any more.</summary>
    public async Task PlayAsync(CancellationToken stop)
    {
        try
        {
            Restart();
            for (; !stop.IsCancellationRequested; Acts++)
                await ActAsync();
        }
        catch (Exception e) when (e is HttpRequestException or IOException or InvalidOperationException or System.Net.WebSockets.WebSocketException)
        {
            // The server is gone.
        }
    }

    /// <summary>Saves until everything is answered.</summary>
    public async Task SettleAsync()
    {
        Restart();
        while (_now.Requests.Length > 0)
            await SaveAsync();
    }

    private async Task ActAsync()
    {
        switch (_random.Next(10))
        {
            // The upper bound is exclusive, so this brings 1 to 3, and with a single item left
            // exactly 1. Without items the case falls through to the gold.
            case < 5 when _now.Items > 0:
                Bring(_random.Next(1, Math.Min(_now.Items, 4)));
                await SaveAsync();
                break;
            case < 8:
                GoldTaken += _player.Ask<GetGoldRequest, GetGoldResponse>(new() { BuildingIndex = "1", SlotId = "safe" }).ReceivedGold;
                break;
            case 8:
                Restart();
                break;
            default:
                Listen();
                break;
        }
    }

    private void Restart()
    {
        _now = _saved;
        _player.Connect();
    }

    private void Bring(int amount) => _now = _now with
    {
        Items = _now.Items - amount,
        Requests = [.. _now.Requests, new Brought(Interlocked.Increment(ref _lastNumber), clan, "1", Item, amount)],
    };

    private async Task SaveAsync()
    {
        _now = _now with { Revision = _now.Revision + 1 };
        // Before sending: if the server dies meanwhile, the requests are still there to be sent
        // again.
        _saved = _now;
        await _player.SaveAsync(_now.Revision, _now.Requests);
        Listen();
    }

    private void Listen()
    {
        _player.Client.Update();
        while (_player.TryHear<ResourceConfirmationChanged>() is { ConfirmationData: { } answer })
        {
            // Only requests still open are refunded, so an answer that comes twice gives nothing
            // back twice. If 3 of 100,000 are refused, 99,997 goes back to 100,000.
            var refused = _now.Requests.Where(request => answer.Refunds!.Contains(request.Number)).ToList();
            _now = _now with
            {
                Items = _now.Items + refused.Sum(request => request.Amount),
                Requests = [.. _now.Requests.Except(refused).Where(request => !answer.Confirmed!.Contains(request.Number))],
            };
        }
    }

    private sealed record State(long Revision, int Items, Brought[] Requests);
}
