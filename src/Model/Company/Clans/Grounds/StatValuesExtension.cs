using Murvel.Model.Core;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Company;

/// <summary>Reads what defence slots and bonuses add to a defender.</summary>
internal static class StatValuesExtension
{
    public static IReadOnlyDictionary<string, float> ToStatValues(this RawNode stats) => stats.ToDescriptions(stat => stats.GetFloat(stat));
}
