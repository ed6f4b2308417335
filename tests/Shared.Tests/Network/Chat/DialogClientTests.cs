/*
 * Checks that request ids keep counting when a dialog client is started again, using the mock
 * server setting so that no network is needed. The test client counts how often serialization is
 * set up, and its message processor fails the test if an answer is delivered.
 */
using Murvel.Shared.Network.Chat;
using Murvel.Shared.Network.Dialog;
using ProtoBuf.Meta;

namespace Murvel.Shared.Tests.Network.Chat;

public sealed class DialogClientTests
{
    /// <summary>An answer names the id of its request, so a late one must not meet a newer request.</summary>
    [Fact]
    public void IdsGoOnAcrossConnectionsThoughWhatWaitedIsDropped()
    {
        var settings = new NetworkClientSettings(1, 1, RuntimeTypeModel.Create()) { IsMockValidationServer = true };
        var client = new TestClient(settings);
        Assert.Equal((NetworkClientState.Disconnect, 1u), (client.State, client.SendAsync(new GetChannelsRequest())));
        client.Start(new ConnectionSettings { Token = "ann" });
        // The request gets 3 and not 2, because starting the connection uses up an id of its own.
        Assert.Equal((NetworkClientState.Connected, 3u), (client.State, client.SendAsync(new GetChannelsRequest())));
        client.Start(new ConnectionSettings { Token = "ann" });
        client.Update();
        // The second start takes 4, so the count goes on to 5, and serialization is still set up
        // only once.
        Assert.Equal((1, 5u), (client.SetUps, client.SendAsync(new GetChannelsRequest())));
    }

    private sealed class TestClient(NetworkClientSettings settings) : DialogClient(settings, new Deaf())
    {
        public int SetUps { get; private set; }

        protected override void InitProtobufSerialization() => SetUps++;
    }

    private sealed class Deaf : IClientMessageProcessor
    {
        public void ConvertMessage(BaseMessage message) => Assert.Fail("Nobody has answered.");
    }
}
