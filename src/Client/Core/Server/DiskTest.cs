/*
 * Proves that a folder takes data by writing a short text, comparing what is read back and then
 * filling the file up to Volume; a step that fails throws to the caller.
 */
using System.Text;

namespace Murvel.Client.Core;

/// <summary>Tries out, before the game starts, whether it will be able to save.</summary>
public static class DiskTest
{
    private const int Volume = 5 * 1024 * 1024;

    private const string Text = """
        This file is written and deleted while the game starts.
        It shows that your progress can be saved on this disk.
        What you buy in the game belongs to your account, under the terms
        that you accepted, and is not affected if you delete this file.
        Thanks for playing!

        """;

    public static void Run(string folderPath)
    {
        Directory.CreateDirectory(folderPath);
        var path = folderPath + "/fs_test.lock";
        try
        {
            File.Delete(path);
            File.WriteAllText(path, Text);
            if (File.ReadAllText(path) != Text)
                throw new FileLoadException("read and write data is not equal");

            Fill(path);
        }
        finally
        {
            // Also after a failure, so the filled file doesn't stay behind.
            File.Delete(path);
        }
    }

    private static void Fill(string path)
    {
        var bytes = Encoding.ASCII.GetBytes(Text);
        using var file = new FileStream(path, FileMode.Open, FileAccess.Write);
        // Whole texts are written, so the file ends at 5,242,880 bytes or less than one text past
        // it.
        for (var written = 0; written < Volume; written += bytes.Length)
            file.Write(bytes);
        // Without this the data could still sit in the system's cache, and a disk error go unseen.
        file.Flush(flushToDisk: true);
    }
}
