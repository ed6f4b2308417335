/*
 * Works out the mean and deviation from the range once, at construction. Each Generate then draws
 * from a named stream or a new one and, unless "clamp" is false, limits the draw to the range.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;
using MarsagliaXorshift128 = Murvel.Shared.Randomness.MarsagliaXorshift128;

namespace Murvel.Model.Core;

/// <summary>A normal draw around the middle of a range; "sigmas" deviations fit into half of the range.</summary>
[TypeKey<IAmount>("gauss_distribution")]
public sealed class GaussDistributionAmount : Amount
{
    private readonly string _randomId;
    private readonly float _min;
    private readonly float _max;
    private readonly float _mu;
    private readonly float _sigma;
    private readonly bool _clamp;

    public GaussDistributionAmount(RawNode node)
        : base(node)
    {
        var (min, max, sigmas) = (node.GetDouble("min"), node.GetDouble("max"), node.GetDouble("sigmas"));
        node.Require(min <= max, "max", "is below \"min\"");
        node.Require(sigmas > 0, "sigmas", "must be above 0");
        _randomId = node.GetId<RandomDescription>("random_id");
        _clamp = node.GetBool("clamp", true);
        (_min, _max) = ((float)min, (float)max);
        _mu = (float)((min + max) * 0.5);
        // For 0 to 12 with 3 sigmas, the mean is 6 and the deviation 2.
        _sigma = (float)MarsagliaXorshift128.CalculateGaussSigma(min, max, sigmas);
    }

    public override double Generate(IEntity entity, World world)
    {
        // Without an id, a new generator takes its seed from world.Random, which moves on by one
        // draw per call.
        var stream = _randomId.Length > 0 ? world.Randoms.Randoms[_randomId] : new MarsagliaXorshift128(world.Random.Next());
        var value = stream.Gauss(_mu, _sigma);
        // Unclamped draws can land outside the range.
        return _clamp ? Math.Clamp(value, _min, _max) : value;
    }
}
