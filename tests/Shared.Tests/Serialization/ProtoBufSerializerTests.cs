/*
 * Checks that the shared serializer instance keeps nothing from one message to the next, although
 * it is used for objects of very different sizes. A long message goes first, so that leftovers
 * would show in the short ones.
 */
using Murvel.Shared.Network.Chat;
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Tests.Serialization;

public sealed class ProtoBufSerializerTests
{
    [Fact]
    public void AShorterObjectIsReadWithoutTheRestOfTheOneBefore()
    {
        var serializer = ProtoBufSerializer.Instance;
        serializer.Serialize(new ChatMessage { Text = new string('a', 500), SenderName = "Odo" });
        var copy = serializer.DeepClone(new ChatMessage { Text = "b" });
        Assert.Equal(("b", null), (copy.Text, copy.SenderName));
        Assert.Equal((0u, null), (serializer.DeepClone(new ChatMessage()).Index, serializer.DeepClone(new ChatMessage()).Text));

        var known = new ChatMessage { SenderName = "Odo" };
        // The size goes along with the data because the array may be longer than the message in
        // it.
        var (data, size) = (serializer.Serialize(copy).Data, serializer.Serialize(copy).Size);
        // Reading into an existing object changes only the fields present in the data, so "Odo"
        // outlives a message without a sender.
        Assert.Same(known, serializer.Deserialize(data, known, typeof(ChatMessage), size));
        Assert.Equal(("b", "Odo"), (known.Text, known.SenderName));
        Assert.Equal("b", serializer.Deserialize<ChatMessage>(data[..size]).Text);
        Assert.Throws<NotSupportedException>(() => serializer.Serialize(new ChatMessage { Text = new string('a', 3_000_000) }));
    }
}
