using Murvel.Model.Core;
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Support;

/// <summary>A local notification, and from when on it is allowed.</summary>
[TypeFamily(typeof(string), typeof(RawNode), typeof(References))]
public abstract class PushNotificationDescription(string id, RawNode node) : TypedDescription(id, node)
{
    public bool Enable { get; } = node.GetBool("enable");

    public int LocalPushAllowedByBpLevel { get; } = node.GetInt("local_push_allowed_by_bp_level");
}
