using MessagePack;

namespace Murvel.Shared.Network;

/// <summary>The formatters that the library generates for our message classes, then those it has itself.</summary>
[GeneratedMessagePackResolver]
internal sealed partial class GeneratedFormatters;

/// <summary>Nothing here is compiled while the game runs, which a native program couldn't do.</summary>
[CompositeResolver(typeof(GeneratedFormatters), typeof(MessagePack.Resolvers.BuiltinResolver))]
internal sealed partial class MessageFormatters;
