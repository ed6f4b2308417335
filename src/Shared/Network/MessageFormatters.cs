using MessagePack;
using MessagePack.Formatters;
using MessagePack.Resolvers;

namespace Murvel.Shared.Network;

/// <summary>The formatters of the messages, which are written at compile time.</summary>
internal static partial class MessageFormatters
{
    public static readonly IFormatterResolver Resolver = new MessageResolver();

    private static IMessagePackFormatter<T> Of<T>() => Found<T>.Formatter ?? throw new FormatterNotRegisteredException($"{typeof(T)} can't be sent.");

    private static class Found<T>
    {
        public static readonly IMessagePackFormatter<T>? Formatter =
            All.GetValueOrDefault(typeof(T)) as IMessagePackFormatter<T> ?? BuiltinResolver.Instance.GetFormatter<T>();
    }

    private sealed class MessageResolver : IFormatterResolver
    {
        public IMessagePackFormatter<T>? GetFormatter<T>() => Found<T>.Formatter;
    }
}
