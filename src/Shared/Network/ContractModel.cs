using ProtoBuf.Meta;
using ProtoBuf.Serializers;

namespace Murvel.Shared.Network;

/// <summary>Hands the serializers of the chat's messages, which are written at compile time, to the library.</summary>
public sealed class ContractModel : TypeModel
{
    private static readonly ContractSerializers Serializers = new();

    protected override ISerializer<T>? GetSerializer<T>() => Serializers as ISerializer<T>;
}
