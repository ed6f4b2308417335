/*
 * Sets the save's own JSON code against System.Text.Json, in one class for each direction. The
 * writers share one profile and fill buffers that live as long as the class, so each method
 * empties its buffer first. The readers share one text, made by the save's writer;
 * System.Text.Json understands it through the keys and tags set up in PlatformJson.
 */
using System.Buffers;
using System.Text.Json;
using BenchmarkDotNet.Attributes;
using Murvel.Samples;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Benchmarks.Serialization;

/// <summary>The profile of two years of play, written as JSON text.</summary>
[MemoryDiagnoser]
public class ProfileWritingBenchmarks
{
    private readonly ProfileData _profile = SampleProfiles.AfterTwoYears();
    private readonly SaveBuffer _buffer = SaveBuffer.AsJsonBuffer();
    private readonly ArrayBufferWriter<byte> _bytes = new(16_000_000);

    [Benchmark(Baseline = true)]
    public int SystemTextJson()
    {
        // Keeps the storage and only moves the position back. Without it each call would append to
        // the last one and the buffer would grow.
        _bytes.ResetWrittenCount();
        using var writer = new Utf8JsonWriter(_bytes, new JsonWriterOptions { SkipValidation = true });
        JsonSerializer.Serialize(writer, _profile, PlatformJson.Profile);
        return _bytes.WrittenCount;
    }

    /// <summary>What the buffer itself costs.</summary>
    [Benchmark]
    public int Nothing()
    {
        _buffer.Clear();
        DataToJsonGenMock.SerializeProfileData(_buffer.Writer!, _profile);
        return _buffer.StringBuilder.Count;
    }

    [Benchmark]
    public int Save()
    {
        _buffer.Clear();
        DataToJsonGen.SerializeProfileData(_buffer.Writer!, _profile);
        return _buffer.StringBuilder.Count;
    }
}

/// <summary>The same profile, read from its text into records.</summary>
[MemoryDiagnoser]
public class ProfileReadingBenchmarks
{
    private readonly string _json = DataUtil.DataToJsonStr(DataToJsonGen.SerializeProfileData, SampleProfiles.AfterTwoYears());

    [Benchmark(Baseline = true)]
    public object? SystemTextJson() => JsonSerializer.Deserialize(_json, PlatformJson.Profile);

    [Benchmark]
    public object Text() => JsonToData.DeserealizeText<ProfileData>(_json);

    /// <summary>
    /// Takes two steps, first a tree of the JSON and then the records, where Text goes from the
    /// string in one call.
    /// </summary>
    [Benchmark]
    public object Tree() => JsonToData.Deserealize<ProfileData>(JSONUtil.ReadJsonUnwrap(_json));
}
