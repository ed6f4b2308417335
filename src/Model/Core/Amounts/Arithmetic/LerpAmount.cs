/*
 * Limits the generated value to the input range, turns it into a share from 0 to 1 and scales that
 * to the result range.
 */
using Murvel.Shared.Factories;
using Murvel.Shared.Serialization;

namespace Murvel.Model.Core;

/// <summary>Maps an amount from one range onto another, and stops at the ends.</summary>
[TypeKey<IAmount>("lerp")]
public sealed class LerpAmount(RawNode node, References references) : Amount(node)
{
    private readonly IAmount _value = node.GetRule<IAmount>("value", references);
    private readonly float _minValue = node.GetFloat("min_value");
    private readonly float _maxValue = node.GetFloat("max_value");
    private readonly float _minResult = node.GetFloat("min_result");
    private readonly float _maxResult = node.GetFloat("max_result");

    public override double Generate(IEntity entity, World world)
    {
        var value = (float)_value.Generate(entity, world);
        value = _minValue > value ? _minValue : Math.Min(value, _maxValue);
        // Equal bounds would divide by zero, so they give "min_result". Mapping 10..20 onto
        // 100..200, a value of 15 has share 0.5 and gives 150.
        var share = _minValue == _maxValue ? 0 : Math.Clamp((value - _minValue) / (_maxValue - _minValue), 0, 1);
        return _minResult + (share * (_maxResult - _minResult));
    }
}
