using ProtoBuf.Meta;

namespace Murvel.Shared.Serialization;

/// <summary>Turns objects into Protocol Buffers and back without new buffers. It serves one thread at a time.</summary>
public abstract class BaseProtoBufSerializer
{
    private readonly OutputData _outputData = new();
    private readonly MemoryStream _stream;

    protected BaseProtoBufSerializer(TypeModel model) => (Model, _stream) = (model, new MemoryStream(_outputData.Data));

    public TypeModel Model { get; set; }

    /// <returns>The same object for every call.</returns>
    /// <exception cref="NotSupportedException">The result doesn't fit.</exception>
    public OutputData Serialize(object instance)
    {
        _stream.Position = 0;
        Model.Serialize(_stream, instance);
        _outputData.Size = (int)_stream.Position;
        return _outputData;
    }

    /// <param name="value">Takes what is read; none makes a new object.</param>
    /// <param name="length">Bytes; all of them if negative.</param>
    public object Deserialize(byte[] data, object? value, Type type, int length = -1) =>
        Model.Deserialize(type, new ReadOnlyMemory<byte>(data, 0, length < 0 ? data.Length : length), value);

    /// <inheritdoc cref="Deserialize(byte[], object, Type, int)"/>
    public T Deserialize<T>(byte[] data, T? value = default, int length = -1)
        where T : notnull => (T)Deserialize(data, value, typeof(T), length);

    public T DeepClone<T>(T value)
        where T : notnull => Deserialize<T>(Serialize(value).Data, length: _outputData.Size);
}
