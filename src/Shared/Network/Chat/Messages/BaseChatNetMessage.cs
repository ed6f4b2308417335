using Murvel.Shared.Network.Dialog;
using ProtoBuf;

namespace Murvel.Shared.Network.Chat;

/// <summary>The messages of the chat itself.</summary>
[ProtoContract]
[ProtoInclude(101, typeof(PostMessage))]
[ProtoInclude(102, typeof(BaseTargetNetMessage))]
[ProtoInclude(103, typeof(BaseResponseNetMessage))]
[ProtoInclude(104, typeof(GetChannelsRequest))]
[ProtoInclude(105, typeof(ClientStatusUpdate))]
#pragma warning disable PBN0013 // ProtoBufInit links them to their parent.
public class BaseChatNetMessage : BaseMessage;
#pragma warning restore PBN0013
