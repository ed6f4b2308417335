using ProtoBuf.Meta;

namespace Murvel.Shared.Serialization;

/// <summary>The serializer for all classes that need no model of their own. For the main thread.</summary>
public sealed class ProtoBufSerializer : BaseProtoBufSerializer
{
    private ProtoBufSerializer() : base(RuntimeTypeModel.Default)
    {
    }

    public static ProtoBufSerializer Instance => field ??= new ProtoBufSerializer();
}
