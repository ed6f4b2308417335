using MessagePack;

namespace Murvel.Shared.Network;

/// <summary>
/// The messages of one connection: the code of each message class, and the writer and reader of its body, a MessagePack
/// array with the field of key i as element i.
/// </summary>
public abstract class MessagePackCommandRegistry<TCode>
    where TCode : notnull
{
    // A peer's bytes are outside input: nesting is bounded and hash keys can't be made to collide.
    private static readonly MessagePackSerializerOptions Options =
        new MessagePackSerializerOptions(MessageFormatters.Instance).WithSecurity(MessagePackSecurity.UntrustedData);

    private readonly Dictionary<TCode, Action<Stream, object>> _serializers = [];
    private readonly Dictionary<TCode, Func<ReadOnlyMemory<byte>, object?>> _deserializers = [];
    private readonly Dictionary<Type, TCode> _commandCodeByType = [];
    private readonly Dictionary<TCode, Type> _commandTypeByCode = [];

    public abstract TCode ReadCode(ReadOnlySpan<byte> bytes);

    public abstract void WriteCode(Stream stream, TCode code);

    public void Register<T>(TCode code)
        where T : class
    {
        if (_commandTypeByCode.TryGetValue(code, out var registered))
            throw new ArgumentException(
                $"Failed to register {typeof(T).Name} with code {code} - {registered.Name} already registered with this code.");

        _serializers.Add(code, (stream, message) => MessagePackSerializer.Serialize(stream, (T)message, Options));
        _deserializers.Add(code, bytes => MessagePackSerializer.Deserialize<T?>(bytes, Options));
        _commandCodeByType[typeof(T)] = code;
        _commandTypeByCode.Add(code, typeof(T));
    }

    public TCode GetCode<T>() => GetCode(typeof(T));

    public TCode GetCode(Type command) => _commandCodeByType.TryGetValue(command, out var code)
        ? code
        : throw new ArgumentException($"Command {command.Name} wasn't registered");

    public Type GetCommandType(TCode code) => _commandTypeByCode.TryGetValue(code, out var command)
        ? command
        : throw new ArgumentException($"Command code {code} wasn't registered");

    /// <summary>Writes the message's body and returns its code, which the caller writes where the frame wants it.</summary>
    public TCode Serialize(object message, Stream stream)
    {
        var code = _commandCodeByType[message.GetType()];
        _serializers[code](stream, message);
        return code;
    }

    public object? Deserialize(TCode code, ReadOnlyMemory<byte> bytes) => _deserializers[code](bytes);
}
