using Murvel.Shared.Serialization;

namespace Murvel.Tools.Editing;

/// <summary>A node can't be shown as it is written.</summary>
public sealed class DescrException(RawNode node, string message, Exception? cause = null) : Exception(message, cause)
{
    public RawNode Node => node;
}
