using System.IO.Pipes;
using System.Security.Cryptography;
using System.Text;
using Murvel.Shared.Serialization;

namespace Murvel.Game;

/// <summary>Brings a link from a second start of the program to the game that runs already with the same data folder.</summary>
public sealed class LinkHandover : IDisposable
{
    private const int LongestLink = 600;

    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(1);

    private readonly CancellationTokenSource _end = new();

    /// <summary>Begins to take links.</summary>
    /// <param name="onLink">Called on another thread, with whatever somebody sends.</param>
    public LinkHandover(string folder, Action<string> onLink) => _ = ListenAsync(NameOf(folder), onLink);

    /// <returns>False if no game is running there.</returns>
    public static bool TrySend(string folder, string link)
    {
        try
        {
            using var pipe = new NamedPipeClientStream(".", NameOf(folder), PipeDirection.Out, PipeOptions.CurrentUserOnly);
            pipe.Connect(Patience);
            pipe.Write(Encoding.UTF8.GetBytes(link));
            return true;
        }
        catch (Exception e) when (e is IOException or TimeoutException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    public void Dispose() => _end.Cancel();

    private static string NameOf(string folder) =>
        "murvel-" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(Path.GetFullPath(folder))).AsSpan(0, 8));

    private async Task ListenAsync(string name, Action<string> onLink)
    {
        var letters = new byte[LongestLink];
        while (!_end.IsCancellationRequested)
        {
            try
            {
                await using var pipe = new NamedPipeServerStream(
                    name, PipeDirection.In, 1, PipeTransmissionMode.Byte, PipeOptions.Asynchronous | PipeOptions.CurrentUserOnly);
                await pipe.WaitForConnectionAsync(_end.Token);
                using var late = CancellationTokenSource.CreateLinkedTokenSource(_end.Token);
                late.CancelAfter(Patience);
                var length = await pipe.ReadAtLeastAsync(letters, letters.Length, throwOnEndOfStream: false, late.Token);
                onLink(Encoding.UTF8.GetString(letters, 0, length));
            }
            catch (OperationCanceledException)
            {
                // The end of the game, or somebody who connects and says nothing.
            }
            catch (Exception e) when (e is IOException or UnauthorizedAccessException)
            {
                return; // Links aren't worth more than this try.
            }
        }
    }
}
