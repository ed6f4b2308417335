using ProtoBuf.Meta;

namespace Murvel.Shared.Network.Dialog;

/// <summary>Messages as the bytes of their frame.</summary>
public static class DialogExtensions
{
    private static readonly TypeModel DefaultTypeModel = new ContractModel();

    public static ArraySegment<byte> SerializeWithDefaultTypeModel(this BaseMessage message) => message.Serialize(DefaultTypeModel);

    public static ArraySegment<byte> Serialize(this BaseMessage message, TypeModel typeModel)
    {
        using var bytes = new MemoryStream();
        typeModel.Serialize(bytes, message);
        return new ArraySegment<byte>(bytes.GetBuffer(), 0, (int)bytes.Length);
    }

    /// <exception cref="InvalidDataException">The bytes are no message of the model.</exception>
    public static BaseMessage Deserialize(this ReadOnlyMemory<byte> frame, TypeModel typeModel)
    {
        if (frame.IsEmpty)
            throw new InvalidDataException("Empty data in ArraySegment");

        BaseMessage? message;
        try
        {
            message = typeModel.Deserialize<BaseMessage>(frame);
        }
        catch (Exception e)
        {
            // The model reports some mistakes by exceptions of its own, and others by whatever a field's setter throws.
            throw new InvalidDataException("The frame holds no message.", e);
        }

        // The classes that only group others aren't sealed.
        return message?.GetType().IsSealed == true ? message : throw new InvalidDataException("The frame doesn't say which message it holds.");
    }
}
