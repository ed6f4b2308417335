/*
 * Writes a 44-byte header and then the clip's samples as they are interleaved, each scaled from a
 * float to a short.
 */
using System.Text;
using Murvel.Platform.Audio;

namespace Murvel.Tools.Listening;

/// <summary>Writes WAV files of 16 bits.</summary>
public static class WaveFile
{
    public static void Write(string path, AudioClip clip)
    {
        // The full path is taken first so that a bare file name has a folder too.
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var file = new BinaryWriter(File.Create(path));
        var samples = clip.Read();
        file.Write(Encoding.ASCII.GetBytes("RIFF"));
        // Counts what follows these first 8 bytes: 100 samples over all channels give 236.
        file.Write(36 + 2 * samples.Length);
        file.Write(Encoding.ASCII.GetBytes("WAVEfmt "));
        file.Write(16);
        file.Write((short)1);
        file.Write((short)clip.Channels);
        file.Write(clip.Rate);
        file.Write(2 * clip.Channels * clip.Rate);
        file.Write((short)(2 * clip.Channels));
        file.Write((short)16);
        file.Write(Encoding.ASCII.GetBytes("data"));
        file.Write(2 * samples.Length);
        foreach (var sample in samples)
            file.Write((short)(sample * short.MaxValue));
    }
}
