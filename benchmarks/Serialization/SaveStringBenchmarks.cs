/*
 * Takes the same JSON through compression to Base64 and back in two ways: with bare library calls,
 * and through SaveBuffer and CryptoApi.
 */
using System.Text;
using BenchmarkDotNet.Attributes;
using K4os.Compression.LZ4;
using Murvel.Samples;
using Murvel.Shared.Data;
using Murvel.Shared.Serialization;

namespace Murvel.Benchmarks.Serialization;

/// <summary>Text to save string and back, against the compression and Base64 in it alone.</summary>
public class SaveStringBenchmarks
{
    private readonly SaveBuffer _buffer = SaveBuffer.AsJsonBuffer();
    private readonly string _json = DataUtil.DataToJsonStr(DataToJsonGen.SerializeProfileData, SampleProfiles.AfterTwoYears());
    private readonly byte[] _bytes;
    private readonly byte[] _block;
    /// <summary>
    /// Base64 takes 4 characters for 3 bytes, so this holds a compressed block of up to 3,000,000
    /// bytes.
    /// </summary>
    private readonly char[] _text = new char[4_000_000];

    public SaveStringBenchmarks()
    {
        _bytes = Encoding.UTF8.GetBytes(_json);
        // Room for the worst case, since data that does not compress comes out slightly larger.
        _block = new byte[LZ4Codec.MaximumOutputSize(_bytes.Length)];
    }

    [Benchmark(Baseline = true)]
    public int CompressionAndBase64()
    {
        int length = LZ4Codec.Encode(_bytes, _block, LZ4Level.L09_HC);
        int characters = Convert.ToBase64CharArray(_block, 0, length, _text, 0);
        byte[] block = Convert.FromBase64CharArray(_text, 0, characters);
        // Decodes over the source, which has the right length and gets its own content back, so
        // the next call starts from the same input.
        return LZ4Codec.Decode(block, _bytes);
    }

    [Benchmark]
    public string SaveString()
    {
        _buffer.Clear();
        _buffer.StringBuilder.Append(_json);
        _buffer.Compress();
        return CryptoApi.DecompressBase64Alloc(_buffer.GetBufferAlloc(), limitCheck: true);
    }
}
