using BenchmarkDotNet.Attributes;
using Murvel.Samples;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;
using Murvel.Worlds;

namespace Murvel.Benchmarks.Saves;

/// <summary>Creating the world of a player of two years should take at most twice as long as reading the profile.</summary>
[MemoryDiagnoser]
public class WorldCreationBenchmarks
{
    private readonly string _json = DataUtil.DataToJsonStr(DataToJsonGen.SerializeProfileData, SampleProfiles.AfterTwoYears());
    private ProfileData _profile = null!;

    [IterationSetup]
    public void Prepare() => _profile = ReadProfile();

    [Benchmark(Baseline = true)]
    public ProfileData ReadProfile() => ProfileDataHelper.ConvertJsonToProfileData(JSONUtil.ReadJsonUnwrap(_json));

    /// <summary>With the home, in which the player is, generated and in use.</summary>
    [Benchmark]
    public object CreateWorld() =>
        new TestWorld(profile: _profile, clock: new TestClock { Now = _profile.Player.LastSaveTs }).EnterLocation();
}
