using BenchmarkDotNet.Attributes;
using Murvel.Model.Core;
using Murvel.Shared.Serialization;
using Murvel.Worlds;

namespace Murvel.Benchmarks.Design;

/// <summary>Building all tables of the game's own content, against parsing its text.</summary>
[MemoryDiagnoser]
public class ReferencesBenchmarks
{
    private readonly string _text = JSONUtil.ToJsonText(TestContent.Tables, minify: true);
    private readonly RawNode _tree;

    public ReferencesBenchmarks() => _tree = Parse();

    [Benchmark(Baseline = true)]
    public RawNode Parse() => JSONUtil.ReadJsonUnwrap(_text);

    [Benchmark]
    public References BuildTables() => References.Load(_tree);
}
