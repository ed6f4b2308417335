/*
 * Wraps a test's group number as an object, where UserPersonalConfig130Data holds a bare integer.
 */
using Murvel.Shared.Serialization;

namespace Murvel.Shared.Data;

public sealed class AbGroupData
{
    [JsonName("group")] public int Group;
}
