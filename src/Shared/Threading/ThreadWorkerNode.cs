using System.Diagnostics;
using Murvel.Shared.Diagnostics;
using Murvel.Shared.Extensions;

namespace Murvel.Shared.Threading;

/// <summary>
/// Runs an action over a list of nodes, on the caller's thread or on a background one that sleeps in between. The owner
/// fills the list, starts an operation, and leaves list and nodes alone until it has ended.
/// </summary>
public sealed class ThreadWorkerNode<T>
{
    private const int FinishTimeoutMs = 15000;
    private const int StopTimeoutMs = 3000;
    private const int LongOperationMs = 10;

    public readonly List<T> CalculationNodes = [];

    private readonly ParallelOptions _parallelOptions = new() { MaxDegreeOfParallelism = 1 };

    // Set while no background operation is pending.
    private readonly ManualResetEvent _workerManage = new(true);

    // Wakes the worker for one operation, or to stop.
    private readonly AutoResetEvent _workerOperation = new(false);

    private string _threadWorkerName = "";
    private Action<T> _asyncCalcNodeFn = _ => { };
    private Thread? _thread;
    private bool _useMainThread;
    private bool _debugEnabled;
    private volatile bool _workerStop;
    private long _swMilliseconds;
    private int _workerOperationInterlocked;

    /// <summary>
    /// Sets what is done to each node, and where: on several threads at once when <paramref name="numThreads"/> is not 1
    /// (-1: on as many as there are).
    /// </summary>
    public void Setup(bool mainThread, int numThreads, Action<T> asyncCalcNodeFn)
    {
        _parallelOptions.MaxDegreeOfParallelism = numThreads;
        _useMainThread = mainThread;
        _threadWorkerName = $"ThreadWorkerNode<{typeof(T).Name}>";
        _asyncCalcNodeFn = asyncCalcNodeFn;
    }

    /// <summary>Has <see cref="FinishOperation"/> log operations that took long.</summary>
    public void SetupDebugEnabled(bool debugEnabled) => _debugEnabled = debugEnabled;

    public void StartOperation()
    {
        if (_useMainThread)
        {
            var time = Stopwatch.StartNew();
            CalculationNodes.ForEach(_asyncCalcNodeFn);
            _swMilliseconds = time.ElapsedMilliseconds;
            return;
        }

        if (_thread == null)
        {
            _thread = new Thread(AsyncUpdate) { Name = _threadWorkerName, IsBackground = true };
            _thread.Start();
        }

        Interlocked.Exchange(ref _workerOperationInterlocked, 1);
        _workerManage.Reset();
        _workerOperation.Set();
    }

    /// <summary>Asks without waiting; false means that the results are complete.</summary>
    public bool IsOperationInProgress() => Volatile.Read(ref _workerOperationInterlocked) != 0;

    /// <summary>Waits for the end of a background operation, but not forever.</summary>
    public void FinishOperation()
    {
        if (_thread != null && !_workerManage.WaitOne(FinishTimeoutMs))
            GameLog.Warning($"{_threadWorkerName} worker thread failed to wait finish operation");

        var milliseconds = Volatile.Read(ref _swMilliseconds);
        if (_debugEnabled && milliseconds > LongOperationMs)
            GameLog.Info($"{_threadWorkerName} step {milliseconds.ToStringLookup()}ms");
    }

    /// <summary>Stops the worker. The node is not used afterwards.</summary>
    public void Free()
    {
        FinishOperation();
        _workerStop = true;
        _workerOperation.Set();
        var stopped = true;
        if (_thread != null)
        {
            stopped = _thread.Join(StopTimeoutMs);
            if (!stopped)
            {
                GameLog.Warning($"{_thread.Name} worker thread failed to stop");
                _thread.Interrupt();
            }

            GameLog.Info($"{_thread.Name} worker thread stopped");
            _thread = null;
        }

        // A worker that is still busy signals its end later: the events must outlive it.
        if (!stopped)
            return;
        _workerManage.Dispose();
        _workerOperation.Dispose();
    }

    private void AsyncUpdate()
    {
        var time = new Stopwatch();
        while (!_workerStop)
        {
            try
            {
                _workerOperation.WaitOne();
                if (!_workerStop)
                {
                    time.Restart();
                    RunNodes();
                }
            }
            catch (Exception e)
            {
                GameLog.Error($"{_threadWorkerName} {e.Message}", e);
            }

            Volatile.Write(ref _swMilliseconds, time.ElapsedMilliseconds);
            _workerManage.Set();
            Interlocked.Exchange(ref _workerOperationInterlocked, 0);
        }
    }

    private void RunNodes()
    {
        if (_parallelOptions.MaxDegreeOfParallelism == 1)
            CalculationNodes.ForEach(_asyncCalcNodeFn);
        else
            Parallel.ForEach(CalculationNodes, _parallelOptions, _asyncCalcNodeFn);
    }
}
