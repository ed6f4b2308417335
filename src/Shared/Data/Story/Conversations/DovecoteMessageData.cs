/*
 * Display state of one dovecote message: a shown flag beside a time.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class DovecoteMessageData
{
    [JsonName("is_shown")] public bool IsShown;
    [JsonName("show_ts")] public double ShowTs;
}
