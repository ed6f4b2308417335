using System.Text;
using Murvel.Platform.Diagnostics;

namespace Murvel.Client.Core;

/// <summary>Takes the place of the standard output, and passes each line on to the log.</summary>
internal sealed class ConsoleLog(Log log) : TextWriter
{
    private readonly StringBuilder _line = new();

    public override Encoding Encoding => Encoding.UTF8;

    public override void Write(char value)
    {
        if (value == '\r')
            return;
        if (value != '\n')
        {
            _line.Append(value);
            return;
        }

        var line = _line.ToString();
        _line.Clear();
        log.Info(line);
    }
}
