/*
 * Sends a reply, spoiled in the way the chosen fault asks. Send settles the status or the body
 * first, then waits or slices where the fault is about time. Waits go through Hold, which keeps
 * each one in a shared set so that Holding can count them and ReleaseAll can cancel them.
 */
using System.Collections.Concurrent;
using System.Text;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Extensions;
using SableFen.Protocol;

namespace SableFen.Server;

/// <summary>What each fault does to a reply.</summary>
public sealed partial class Faults
{
    private const int SlowSlices = 20;

    /// <summary>
    /// Used as a set: the bool carries nothing.
    /// </summary>
    private readonly ConcurrentDictionary<TaskCompletionSource, bool> held = new();

    /// <summary>Replies that are waiting for the server's clock to move on.</summary>
    public int Holding => held.Keys.Count(hold => !hold.Task.IsCompleted);

    /// <summary>
    /// The waiting Hold throws, so a held reply is broken off and not sent early.
    /// </summary>
    internal void ReleaseAll()
    {
        foreach (TaskCompletionSource hold in held.Keys)
        {
            hold.TrySetCanceled();
        }
    }

    internal async Task Send(HttpContext context, Fault? fault, Func<byte[]> answer, TimeProvider clock)
    {
        HttpResponse response = context.Response;
        if (fault is Fault.ServerError or Fault.Missing)
        {
            response.StatusCode =
                fault == Fault.Missing ? StatusCodes.Status404NotFound : StatusCodes.Status500InternalServerError;
            return;
        }

        // The request is served only where answer() is called; the first four faults leave it
        // unserved and change nothing.
        byte[] body = fault switch
        {
            Fault.EmptyBody => [],
            Fault.ResultTwo => ResultTwo(),
            Fault.NotAlive => "closed for maintenance"u8.ToArray(),
            Fault.SignInPage => Encoding.UTF8.GetBytes($"Sign in to go on to {context.Request.GetDisplayUrl()}"),
            Fault.CutBody => FirstHalf(answer()),
            Fault.Corrupt => Corrupted(answer()),
            _ => answer(),
        };
        // The request has been served by now, so its effects stand even if the wait is cancelled.
        if (fault == Fault.Delay)
        {
            await Hold(Delay, clock, context.RequestAborted);
        }

        response.ContentType = "application/octet-stream";
        // With 100 bytes, CutConnection announces 100 and sends 50, while CutBody was halved above
        // and announces 50.
        response.ContentLength = body.Length;
        if (fault != Fault.Slow)
        {
            // Kestrel closes a connection whose body falls short of its length.
            await response.Body.WriteAsync(fault == Fault.CutConnection ? FirstHalf(body) : body);
            return;
        }

        // Adding one keeps the size above zero, which Chunk demands, and the count at 20 or fewer:
        // 100 bytes make 17 slices of up to 6. An empty body has no slice and no wait.
        foreach (byte[] slice in body.Chunk((body.Length / SlowSlices) + 1))
        {
            await Hold(SlowTransfer / SlowSlices, clock, context.RequestAborted);
            await response.Body.WriteAsync(slice);
        }
    }

    private static byte[] FirstHalf(byte[] body) => body[..(body.Length / 2)];

    /// <summary>
    /// Inverting the bits changes the middle byte whatever it was; an empty body stays empty.
    /// </summary>
    private static byte[] Corrupted(byte[] body) => [.. body.Select((b, i) => i == body.Length / 2 ? (byte)~b : b)];

    private static byte[] ResultTwo()
    {
        var record = new FBEncode();
        record.addInt(VKKeys.VK_RESP_KEY_SUCCESS, 2);
        return record.toByteArray();
    }

    /// <summary>A delay that stops counting as held inside the very call that moves a test's clock past its end.</summary>
    private async Task Hold(TimeSpan time, TimeProvider clock, CancellationToken abandoned)
    {
        // Continuations run elsewhere, so the thread that fires the timer does not go on to write
        // the reply.
        var hold = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
        using ITimer timer = clock.CreateTimer(_ => hold.TrySetResult(), null, time, Timeout.InfiniteTimeSpan);
        using CancellationTokenRegistration registration = abandoned.Register(() => hold.TrySetCanceled(abandoned));
        // Added after the timer exists, so whoever sees this hold counted can move the clock and
        // end it.
        held[hold] = true;
        try
        {
            await hold.Task;
        }
        finally
        {
            held.TryRemove(hold, out _);
        }
    }
}
