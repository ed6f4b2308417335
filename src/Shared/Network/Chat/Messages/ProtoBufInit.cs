using Murvel.Shared.Network.Dialog;
using ProtoBuf.Meta;

namespace Murvel.Shared.Network.Chat;

public static class ProtoBufInit
{
    /// <summary>Makes the chat's messages part of the connection's.</summary>
    public static void Init(RuntimeTypeModel model) =>
        model.Add<BaseMessage>();
}
