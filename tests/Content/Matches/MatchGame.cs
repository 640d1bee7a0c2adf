using System.Collections.Concurrent;
using System.Diagnostics;

namespace Torvik.Content.Matches.Tests;

/// <summary>
/// A whole game of its own that takes part in a match. It runs on its own thread and in real time, as another program
/// would.
/// </summary>
public sealed class MatchGame : IDisposable
{
    private const float LongestFrame = 1 / 20f;

    /// <summary>
    /// The longest wait in real seconds. A busy machine may take long: only what never comes uses all of it.
    /// </summary>
    private const int Patience = 120;

    private readonly ConcurrentQueue<Action> _orders = new();
    private readonly Thread _thread;
    private Exception? _failure;
    private volatile bool _isOver;

    /// <param name="begin">Opens the first scene.</param>
    public MatchGame(Action<TestGame> begin)
    {
        _thread = new Thread(() => Run(begin));
        _thread.Start();
    }

    /// <summary>Does something in the game between two frames, and returns its answer.</summary>
    public T Ask<T>(Func<T> question)
    {
        var answer = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        _orders.Enqueue(() =>
        {
            try
            {
                answer.SetResult(question());
            }
            catch (Exception error)
            {
                answer.SetException(error);
            }
        });
        Assert.True(answer.Task.Wait(TimeSpan.FromSeconds(Patience)), $"The game does not answer any more: {_failure}");
        return answer.Task.Result;
    }

    public void Do(Action order) =>
        Ask(() =>
        {
            order();
            return true;
        });

    public void WaitFor(Func<bool> condition, string what)
    {
        var time = Stopwatch.StartNew();
        while (!Ask(condition))
        {
            Assert.True(time.Elapsed.TotalSeconds < Patience, $"After {Patience} s this is still not so: {what}");
            Thread.Sleep(10);
        }
    }

    /// <summary>
    /// Ends the game as if somebody had pulled the plug: no other game is told. If others play on, cut its line first.
    /// A program that ends takes nothing along, but this one destroys all that it has, for the others as well.
    /// </summary>
    public void Dispose()
    {
        _isOver = true;
        _thread.Join();
        if (_failure is not null)
            throw new InvalidOperationException("The game has failed.", _failure);
    }

    private void Run(Action<TestGame> begin)
    {
        try
        {
            using var game = new TestGame();
            begin(game);
            var time = Stopwatch.StartNew();
            while (!_isOver)
            {
                Thread.Sleep(8);
                var passed = (float)time.Elapsed.TotalSeconds;
                time.Restart();
                game.Step(Math.Min(passed, LongestFrame));
                while (_orders.TryDequeue(out var order))
                    order();
            }
        }
        catch (Exception error)
        {
            _failure = error;
        }
    }
}
