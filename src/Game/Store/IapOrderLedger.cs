/*
 * Keeps marks by transaction id, so that an order is not verified twice at once, granted twice or
 * forgotten before it is confirmed. A grant is first marked in memory; PersistPending writes the
 * mark once the profile is saved, or DiscardPendingGrants takes it back. Confirmation runs beside
 * this: MarkConfirmPending, then MarkConfirmDone or MarkConfirmFailed, with TakeConfirmRetries
 * handing failed orders back to the caller.
 */
using SableFen.Engine;
using SableFen.Game.Core;

namespace SableFen.Game.Store;

/// <summary>
/// How far each store transaction has come. Only the newest settled ids are stored, so that an order that the store delivers
/// again after a restart is not granted twice; all other marks last for one run.
/// </summary>
public sealed class IapOrderLedger
{
    public const int MAX_CONFIRM_ATTEMPTS = 5;

    private const char PREFS_SEPARATOR = '\n';

    private readonly string m_PrefsKey;
    private readonly int m_Capacity;
    /// <summary>
    /// Oldest first, which is what lets TrimDurable drop from the front. Ids in m_PendingPersist
    /// are granted but not yet written.
    /// </summary>
    private readonly List<string> m_Durable = [],
        m_PendingPersist = [];
    /// <summary>
    /// m_Settled holds each id of m_Durable and m_PendingPersist, and also those trimmed from
    /// storage during this run, so trimming does not make an order grantable again before a
    /// restart.
    /// </summary>
    private readonly HashSet<string> m_Settled = [],
        m_Verifying = [],
        m_Unresolved = [],
        m_Parked = [];
    /// <summary>
    /// An id stands in at most one of these two: pending while an answer is awaited, retries after
    /// a failure.
    /// </summary>
    private readonly Dictionary<string, StoreOrder> m_ConfirmPending = [],
        m_ConfirmRetries = [];
    private readonly Dictionary<string, int> m_ConfirmFailures = [];

    public IapOrderLedger(string prefsKey, int capacity)
    {
        (m_PrefsKey, m_Capacity) = (prefsKey, Math.Max(1, capacity));
        if (prefsKey == "")
        {
            Log.Error("IapOrderLedger: prefs key is empty, settled transactions will not survive a restart");
            return;
        }

        // Adding to m_Settled doubles as the test for repeats: stored ids a, b, a load as a, b.
        m_Durable.AddRange(Preferences.GetText(prefsKey).Split(PREFS_SEPARATOR).Where(id => id != "" && m_Settled.Add(id)));
        TrimDurable();
        CDebug.Log($"IapOrderLedger: loaded {m_Durable.Count} settled transaction(s)");
    }

    public bool HasPendingPersist => m_PendingPersist.Count > 0;

    public bool HasParked => m_Parked.Count > 0;

    public bool HasConfirmRetries => m_ConfirmRetries.Count > 0;

    public bool WasGranted(string transactionId) => m_Settled.Contains(transactionId);

    public bool IsVerifying(string transactionId) => m_Verifying.Contains(transactionId);

    public bool IsUnresolved(string transactionId) => m_Unresolved.Contains(transactionId);

    public bool IsConfirmPending(string transactionId) =>
        m_ConfirmPending.ContainsKey(transactionId) || m_ConfirmRetries.ContainsKey(transactionId);

    /// <summary>
    /// False means that this transaction is being verified already. An order without an id cannot
    /// be tracked, so it is let through each time.
    /// </summary>
    public bool TryBeginVerify(StoreOrder order) => order.TransactionId == "" || m_Verifying.Add(order.TransactionId);

    public void EndVerify(string transactionId) => m_Verifying.Remove(transactionId);

    public void MarkUnresolved(string transactionId) => m_Unresolved.Add(transactionId);

    public void AbandonVerifying()
    {
        m_Unresolved.UnionWith(m_Verifying);
        m_Verifying.Clear();
    }

    public void MarkParked(string transactionId) => m_Parked.Add(transactionId);

    public void ClearParked() => m_Parked.Clear();

    /// <summary>In memory only, until <see cref="PersistPending"/>.</summary>
    public void MarkGranted(string transactionId)
    {
        // Marking an id that is already settled changes nothing, so it is not queued for writing
        // twice.
        if (transactionId != "" && m_Settled.Add(transactionId))
        {
            m_PendingPersist.Add(transactionId);
        }
    }

    /// <summary>For when the profile that holds the grants has been written.</summary>
    public void PersistPending()
    {
        if (HasPendingPersist)
        {
            m_Durable.AddRange(m_PendingPersist);
            m_PendingPersist.Clear();
            WriteDurable();
        }
    }

    /// <summary>The server says that it was delivered before.</summary>
    public void MarkSettled(string transactionId)
    {
        if (transactionId == "")
        {
            return;
        }

        m_Settled.Add(transactionId);
        // Taken off the pending list so that DiscardPendingGrants cannot undo what the server has
        // stated, and PersistPending cannot store the id a second time.
        m_PendingPersist.Remove(transactionId);
        if (!m_Durable.Contains(transactionId))
        {
            m_Durable.Add(transactionId);
        }

        WriteDurable();
    }

    public void DiscardPendingGrants()
    {
        if (HasPendingPersist)
        {
            // The ids become grantable again. Their confirm marks go as well, so that a retry does
            // not confirm an order whose grant was lost.
            m_Settled.ExceptWith(m_PendingPersist);
            m_PendingPersist.ForEach(MarkConfirmDone);
            Log.Warning($"IapOrderLedger: discarded {m_PendingPersist.Count} unsaved grant mark(s)");
            m_PendingPersist.Clear();
        }
    }

    public void MarkConfirmPending(StoreOrder order)
    {
        if (order.TransactionId != "")
        {
            m_ConfirmPending[order.TransactionId] = order;
            m_ConfirmRetries.Remove(order.TransactionId);
        }
    }

    public void MarkConfirmDone(string transactionId)
    {
        m_ConfirmPending.Remove(transactionId);
        m_ConfirmRetries.Remove(transactionId);
        m_ConfirmFailures.Remove(transactionId);
    }

    public void MarkConfirmFailed(string transactionId)
    {
        // A failure counts only for an order that awaits its answer; a repeated or unknown one is
        // ignored.
        if (!m_ConfirmPending.Remove(transactionId, out StoreOrder? order))
        {
            return;
        }

        // Failures 1 to 4 put the order up for retry, and the fifth drops it. The count outlives
        // each retry and is cleared only by MarkConfirmDone.
        int count = m_ConfirmFailures[transactionId] = m_ConfirmFailures.GetValueOrDefault(transactionId) + 1;
        if (count < MAX_CONFIRM_ATTEMPTS)
        {
            m_ConfirmRetries[transactionId] = order;
        }
        else
        {
            Log.Error($"IapOrderLedger: confirm of transaction {transactionId} failed {count} times, giving up this round");
        }
    }

    /// <summary>
    /// The list is emptied by taking, so the caller must pass each order to MarkConfirmPending
    /// again, or its next failure is ignored.
    /// </summary>
    public List<StoreOrder> TakeConfirmRetries()
    {
        List<StoreOrder> orders = [.. m_ConfirmRetries.Values];
        m_ConfirmRetries.Clear();
        return orders;
    }

    /// <summary>
    /// With a capacity of 3 and 5 ids, the first 2 go; below capacity the outer Max turns the
    /// negative count into 0.
    /// </summary>
    private void TrimDurable() => m_Durable.RemoveRange(0, Math.Max(0, m_Durable.Count - m_Capacity));

    private void WriteDurable()
    {
        TrimDurable();
        if (m_PrefsKey != "")
        {
            Preferences.SetText(m_PrefsKey, string.Join(PREFS_SEPARATOR, m_Durable));
            Preferences.Save();
        }
    }
}
