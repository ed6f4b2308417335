/*
 * Measures what repeated or oversized demands cost: raids across several clans, logins in a row,
 * replies left unread, saves that unpack to very many values, and frames waiting in memory. The
 * first three tests run a whole server through TestClans or TestServer, while the last two call
 * ProfileStore and FrameQueue directly. The tests share no state. Limits show in counts, elapsed
 * time or allocated bytes, so a change of limits in the server has to be matched here.
 */
using System.Diagnostics;
using System.Net.Sockets;
using System.Text;
using System.Text.Json.Nodes;
using Murvel.Server.Company;
using Murvel.Server.Core;
using Murvel.Shared.Network.Clans;
using Murvel.Shared.Network.Clans.PvP;
using Murvel.Shared.Serialization;

namespace Murvel.Server.Tests.Company;

/// <summary>What one account, or many that don't read, can cost the others.</summary>
public sealed class FloodTests
{
    [Fact]
    public async Task OneClanAfterTheOtherBringsNoMoreRaidsADay()
    {
        await using var test = await TestClans.StartAsync();
        var ann = test.Enter("ann").Hear<AssaultChanged>();
        for (var i = 0; i < 3; i++)
        {
            ann.Found("Clan " + i);
            // Only a refusal ends this loop. In the later clans the very first request may be
            // refused, and then the body doesn't run at all.
            while (ann.Ask<StartAssaultRequest, StartAssaultResponse>(new()).Success)
            {
                var raid = ann.Next<AssaultChanged>().Assault!.Id;
                Assert.True(ann.Ask<EnterAssaultRequest, EnterAssaultResponse>(new() { AssaultId = raid }).Success);
                ann.Ask<ApplyAssaultChangesRequest, SuccessResponse>(new() { AssaultId = raid });
            }

            ann.Ask<LeaveClanRequest, SuccessResponse>(new());
        }

        // Had a new clan brought a new daily limit, the raids of the second and third would have
        // raised the gold above 15.
        Assert.Equal(15, await GoldOf(ann));
        test.Time.Advance(TimeSpan.FromDays(1));
        ann.Found("Tomorrow");
        Assert.True(ann.Ask<StartAssaultRequest, StartAssaultResponse>(new()).Success);

        static async Task<int?> GoldOf(ClanPlayer player) => (int?)(await player.CommandAsync("get_wallets_state", null))["wallets"]!["gold"];
    }

    /// <summary>The other members would hear of each, and each writes to the disk.</summary>
    [Fact]
    public async Task WhoeverLogsInAgainAndAgainHasToWait()
    {
        await using var test = await TestClans.StartAsync();
        var ann = test.Enter("ann").Hear<OnlineChanged>();
        var eve = test.Enter("eve");
        // Eve has to be a member of Ann's clan, or Ann's silence at the end would prove nothing.
        var request = eve.Ask<JoinClanRequest, JoinClanResponse>(new() { ClanId = ann.Found("The Rooks").ClanUid });
        ann.Ask<AcceptJoinRequest, AcceptJoinResponse>(new() { RequestId = request.RequestId });
        var (logins, watch) = (0, Stopwatch.StartNew());
        // All 80 logins go out on one connection without waiting for a reply, so any delay between
        // them is the server's doing.
        for (var i = 0; i < 80; i++)
            eve.Client.SendRequest<Authenticate, InitialClanInfo>(new() { Uid = "eve", Auth = "key of eve", BuildNumber = 1 }, _ => logins++, _ => Assert.Fail());
        eve.Client.Until(() => logins == 80, ann.Client);
        // The lower bound is the one that shows the wait, in real time and not by the test's
        // clock. The upper one leaves room for slow computers.
        Assert.InRange(watch.Elapsed.TotalSeconds, 1.5, 120);
        Assert.Null(ann.TryHear<OnlineChanged>());
    }

    /// <summary>Replies stay in memory until they have been read.</summary>
    [Fact]
    public async Task AnAccountGetsOneLargeReplyAtATime()
    {
        await using var server = await TestServer.StartAsync();
        var (eve, ann) = (await server.LoginAsync(), await server.LoginAsync());
        // The save is far larger than the silent client's receive buffer of 4096 bytes, so most of
        // the reply has to wait on the server's side.
        foreach (var account in (string[])[eve, ann])
            await server.SaveAsync(account, new byte[3_000_000], 1);
        using (var silent = new TcpClient { ReceiveBufferSize = 4096 })
        {
            await silent.ConnectAsync(server.Address.Host, server.Address.Port);
            // The request is written by hand to a bare socket, so that the test decides how much
            // of the reply is read.
            await silent.GetStream().WriteAsync(Encoding.ASCII.GetBytes($"POST /{eve}get?sessionToken={server.TokenOf(eve)} HTTP/1.1\r\nHost: x\r\nContent-Length: 0\r\n\r\n"));
            // Ten bytes prove that the first reply has begun before the second is asked for.
            // Nothing more is read after them.
            await silent.GetStream().ReadExactlyAsync(new byte[10]);

            // This isn't awaited yet, as it can't finish while the first reply is stuck. Ann's
            // request is answered meanwhile, and closing the silent socket lets this one through.
            var second = server.PostAsync(eve + "get");
            Assert.Equal("ok", (string?)(await server.PostAsync(ann + "get"))["result"]);
            Assert.False(second.IsCompleted);
            silent.Close();
            Assert.Equal("ok", (string?)(await second)["result"]);
        }
    }

    /// <summary>Whoever builds or takes a post has their save looked into each time.</summary>
    [Fact]
    public async Task ASaveThatUnpacksToMillionsOfValuesCostsLittle()
    {
        // About 5.7 million bytes: 1,900,000 empty arrays of three bytes each, comma included. The
        // name comes after them, and a "player" inside "x" must not be taken for the real one.
        var text = Encoding.UTF8.GetBytes("""{"x":{"player":1},"player":{"x":[""" + string.Join(',', Enumerable.Repeat("[]", 1_900_000)) + """],"name":"Bomb"},"y":1}""");
        var archive = Array.Empty<byte>();
        // CompressToBuffer replaces the empty array through the reference and returns a length, to
        // which Resize then cuts the new array.
        Array.Resize(ref archive, CryptoApi.CompressToBuffer(text, text.Length, ref archive));
        var profiles = new ProfileStore(Path.GetTempPath(), TimeProvider.System);
        var save = new StoredSave { ProgressId = "p", Revision = 1, Archive = archive };

        var before = GC.GetAllocatedBytesForCurrentThread();
        // The task is awaited only after the count, since the counter belongs to the current
        // thread and an await may continue on another.
        var name = profiles.ReadPlayerAsync("bomb", save, static player => (string?)player["name"], "name");
        // Three times the text is about 9 bytes for each empty array, less than any .NET object
        // takes, so building them all would go over it.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 3 * text.Length);
        Assert.Equal("Bomb", await name);
        Assert.Equal(0, await profiles.ReadPlayerAsync("bomb", save, static player => player.Count, "x"));
    }

    [Fact]
    public async Task WhenTooMuchWaitsInAllThoseWhoAreBehindTheMostGo()
    {
        const int frame = 10_000;
        var (memory, dropped) = (new SocketMemory(most: 20 * frame), new List<int>());
        var queues = Enumerable.Range(0, 4).Select(i => new FrameQueue(largest: 15 * frame, memory, () => dropped.Add(i))).ToList();
        // 16 frames are 160,000 bytes, over the queue's own limit of 150,000 but under the shared
        // one of 200,000.
        Fill(0, 16);
        Assert.Equal([0], dropped.Distinct());
        // 100,000 bytes are within the queue's own limit, so only the shared one can have dropped
        // it. Queue 2, with 50,000, is behind by less and stays.
        Fill(1, 10);
        Assert.Equal([0, 1], dropped.Distinct());
        Fill(2, 5);
        Assert.Equal([0, 1], dropped.Distinct());

        using var ended = new CancellationTokenSource();
        await ended.CancelAsync();
        // Sending with a cancelled token ends each queue, after which the shared memory must have
        // its full 200,000 bytes to give again.
        foreach (var queue in queues)
            await Assert.ThrowsAnyAsync<OperationCanceledException>(() => queue.SendAsync(static _ => ValueTask.CompletedTask, ended.Token));
        Assert.True(memory.Take(20 * frame, ofClient: int.MaxValue), "What waited for those who are gone still counts.");

        void Fill(int queue, int frames)
        {
            for (var i = 0; i < frames; i++)
                queues[queue].Add(new byte[frame]);
        }
    }
}
