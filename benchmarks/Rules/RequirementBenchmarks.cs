using BenchmarkDotNet.Attributes;
using Murvel.Model.Core;
using Murvel.Worlds;

namespace Murvel.Benchmarks.Rules;

/// <summary>Requirements are checked by the HUD and by behaviour trees in every frame, so they must not allocate.</summary>
[MemoryDiagnoser]
public class RequirementBenchmarks
{
    private readonly TestWorld _test = new();
    private readonly IRequirement _nested;

    public RequirementBenchmarks() => _nested = _test.Rule<IRequirement>("""
        { "type": "and", "requirements": [
          { "type": "not", "requirement": { "type": "external", "requirement_id": "reached_tier_2" } },
          { "type": "or", "requirements": [{ "type": "is_vip_active" }, { "type": "level", "level": 1 }] },
          { "type": "greater", "first": { "type": "resource", "resource": "energy" }, "second": { "type": "single", "amount": 5 } }] }
        """);

    /// <summary>The same question, written in C#.</summary>
    [Benchmark(Baseline = true)]
    public bool ByHand() =>
        _test.Player.BattlepassLevel < 20 && (_test.Player.Vips.Global.IsActive || _test.Player.Level >= 1)
        && _test.Player.Energy.Amount > 5;

    [Benchmark]
    public bool Check() => _nested.Check(_test.Player, _test.World);
}
