/*
 * Pins the bytes of the chat protocol. The same message is written with two models, the contract
 * model and a protobuf-net runtime model, and both must give the listed bytes, which the contract
 * model then reads back. Further tests hand it reordered, unknown and broken fields.
 */
using Murvel.Shared.Network;
using Murvel.Shared.Network.Chat;
using Murvel.Shared.Network.Dialog;
using ProtoBuf.Meta;

namespace Murvel.Shared.Tests.Network.Chat;

public sealed class ProtocolTests
{
    private static readonly TypeModel Model = new ContractModel();

    /// <summary>
    /// The rows cover values that are easily lost or written differently: a code that is set
    /// against one left unset, a negative index, which takes ten bytes as a varint, and an empty
    /// message inside another.
    /// </summary>
    public static TheoryData<BaseMessage, string> Messages => new()
    {
        { new JoinChannelRequest { Id = 5, ChannelType = ChatChannelType.Public, ChannelId = "lang:en" }, "920311B2060EAA0600080212076C616E673A656E0805" },
        { new MarkAsReadResponse { Code = ChatResponseCode.Ok }, "920308BA0605CA06000801" },
        { new MarkAsReadResponse(), "920306BA0603CA0600" },
        { new GetChannelsRequest { FromChannelIndex = -1 }, "92030EC2060B10FFFFFFFFFFFFFFFFFF01" },
        { new PostMessage { Message = new ChatMessage() }, "920305AA06020A00" },
        { new ConnectQueryMessage { Version = 2, Token = "a", Auth = "b" }, "FA02081802220161" + "2A0162" },
    };

    /// <summary>Both sides must speak the same bytes, whichever library writes them.</summary>
    [Theory]
    [MemberData(nameof(Messages))]
    public void MessagesKeepTheirBytes(BaseMessage message, string bytes)
    {
        Assert.Equal(bytes, Convert.ToHexString(message.Serialize(Model)));
        Assert.Equal(bytes, Convert.ToHexString(message.Serialize(CreateRuntimeModel())));
        // Only the type is compared here; the test below looks at the values that were read.
        Assert.Equal(message.GetType(), Read(bytes).GetType());
    }

    [Fact]
    public void FieldsMayComeInAnyOrderAndUnknownOnesAreLeftOut()
    {
        // The id comes first here, though the writer puts it last, then two unknown fields follow,
        // and inside the group the channel's fields come before the empty request.
        var request = Assert.IsType<JoinChannelRequest>(Read("0805" + "58017A0161" + "92030E" + "B2060B" + "08021204" + "61626364" + "AA0600"));
        Assert.Equal((5u, ChatChannelType.Public, "abcd"), (request.Id, request.ChannelType, request.ChannelId));
    }

    /// <summary>An unknown channel type, a group without its message, a wrong kind of field, and one cut short.</summary>
    [Theory]
    [InlineData("920311B2060EAA0600080712076C616E673A656E0805")]
    [InlineData("0805")]
    [InlineData("920300")]
    [InlineData("0A0161")]
    [InlineData("920311B206")]
    [InlineData("")]
    public void NonsenseIsNoMessage(string bytes) => Assert.Throws<InvalidDataException>(() => Read(bytes));

    private static BaseMessage Read(string bytes) => new ReadOnlyMemory<byte>(Convert.FromHexString(bytes)).Deserialize(Model);

    private static RuntimeTypeModel CreateRuntimeModel()
    {
        // Create gives a model apart from the shared default one, so registering the contracts
        // here does not affect other tests.
        var model = RuntimeTypeModel.Create();
        ProtoBufInit.Init(model);
        return model;
    }
}
