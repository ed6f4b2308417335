using System.Globalization;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Challenges;

/// <summary>A number that steps up with the division of the ladder. The keys are divisions, rising.</summary>
public sealed class AmountPerDivision(RawNode node)
{
    private readonly (int Division, float Amount)[] _amounts =
        [.. node.Keys.Select(key => (int.Parse(key, CultureInfo.InvariantCulture), node.GetFloat(key)))];

    public float Get(int division)
    {
        for (int i = _amounts.Length - 1; i >= 0; i--)
        {
            if (_amounts[i].Division <= division)
                return _amounts[i].Amount;
        }

        return 0;
    }
}
