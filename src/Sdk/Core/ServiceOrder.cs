/*
 * Sorts by a depth-first walk: a service joins the result only after the services it names have
 * joined it. Sort checks the requirements of all services first, so the walk can count on one
 * match for each required type. An instance holds the state of a single sort.
 */
using System.Text;

namespace Orlith;

/// <summary>Puts services into an order in which each comes after those that it needs.</summary>
internal sealed class ServiceOrder
{
    private readonly List<ServiceEntry> _all;
    private readonly IReadOnlyList<Type> _configurable;
    /// <summary>
    /// Holds services whose visit has begun, while _sorted holds those whose visit has ended. One
    /// that is only in here is still waiting for its dependencies.
    /// </summary>
    private readonly HashSet<ServiceEntry> _visited = [];
    private readonly List<ServiceEntry> _sorted = [];

    private ServiceOrder(List<ServiceEntry> all, IReadOnlyList<Type> configurable)
    {
        _all = all;
        _configurable = configurable;
    }

    /// <returns>Null when a service that is required is missing or there twice.</returns>
    /// <exception cref="InvalidOperationException">Services depend on each other in a circle.</exception>
    public static List<ServiceEntry>? Sort(List<ServiceEntry> services, IReadOnlyList<Type> configurable)
    {
        var order = new ServiceOrder(services, configurable);
        // Count goes through all services where Any would stop at the first hit, so the log
        // describes each faulty service and not just one.
        if (services.Count(service => !order.HasAllRequired(service)) > 0)
            return null;

        foreach (var service in services)
            order.Visit(service);
        return order._sorted;
    }

    private void Visit(ServiceEntry service)
    {
        if (!_visited.Add(service))
        {
            // Begun but not ended means that the walk has come back to its start: if A needs B and
            // B needs A, the visits run A, B, A and the third throws.
            if (!_sorted.Contains(service))
                throw new InvalidOperationException($"Cyclic dependency found on item '{service}'");
            return;
        }

        // Without the attribute, a service waits for all configurable types. A class chosen for
        // one of these must therefore carry the attribute, even with an empty list, or it would
        // match its own interface and count as a circle.
        foreach (var type in service.After.Concat(service.Required ?? _configurable))
        {
            foreach (var other in _all)
            {
                // A type from After that matches nothing is passed over, and one with several
                // matches puts them all first.
                if (other.Matches(type))
                    Visit(other);
            }
        }
        _sorted.Add(service);
    }

    private bool HasAllRequired(ServiceEntry service)
    {
        if (service.Required == null)
            return true;

        var missing = service.Required.Where(type => !_all.Exists(other => other.Matches(type))).ToArray();
        // Two classes known by the same interface both match it, which gives a count of 2.
        var redundant = service.Required.Where(type => _all.Count(other => other.Matches(type)) > 1).ToArray();
        if (missing.Length == 0 && redundant.Length == 0)
            return true;

        Log.Error(Describe(service, missing, redundant));
        return false;
    }

    private string Describe(ServiceEntry service, Type[] missing, Type[] redundant)
    {
        var text = new StringBuilder(
            $"Cannot Initialize Core. Services required by '{service}' are not set up correctly."
        );
        if (missing.Length > 0)
            text.Append("\nMissing required services: ")
                .AppendJoin(", ", missing.Select(type => $"'{type.FullName}'"))
                .Append('.');
        if (redundant.Length > 0)
            text.Append("\nRedundant implementations found of required service types:");
        foreach (var type in redundant)
            text.Append($"\n'{type.FullName}': ")
                .AppendJoin(", ", _all.Where(other => other.Matches(type)).Select(other => $"'{other}'"));
        return text.Append(
                "\nCheck Service Facade Config Node, install missing services or remove redundant implementations of services."
            )
            .ToString();
    }
}
