/*
 * Asks to mark a channel as read, adding nothing to its base.
 */
using ProtoBuf;

namespace Murvel.Shared.Network.Chat;

[ProtoContract]
public sealed class MarkAsReadRequest : BaseTargetNetMessage;
