using Murvel.Shared.Network.Dialog;
using ProtoBuf.Meta;

namespace Murvel.Shared.Network.Chat;

/// <summary>The connection of the chat, with its own messages.</summary>
internal sealed class NetworkClient(NetworkClientSettings settings, IClientMessageProcessor processor) : DialogClient(settings, processor)
{
    private readonly RuntimeTypeModel? _runtimeTypeModel = settings.SerializerTypeModel as RuntimeTypeModel;

    protected override void InitProtobufSerialization()
    {
        if (_runtimeTypeModel is null)
            return;

        // A game says little, and compiling would take longer than all of it.
        _runtimeTypeModel.AutoCompile = false;
        ProtoBufInit.Init(_runtimeTypeModel);
    }
}
