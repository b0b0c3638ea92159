using Game.Core;

namespace Game.Data;

/// <summary>
/// The registration of one feature. It lies in the feature's folder and has one line in <c>Startup</c>, which runs each step
/// below for all features before it runs the next. Instances are shared between hosts and hold no state.
/// </summary>
public abstract class Feature
{
    /// <summary>Adds tables, once a process. A table may look up those that were added before it.</summary>
    public virtual void AddTables(DatabaseManager tables)
    {
    }

    /// <summary>Adds skeletons to the sets of <see cref="Visuals.Figures"/>, once a process.</summary>
    public virtual void AddFigures()
    {
    }

    /// <summary>Adds settings, providers and registries to the host. Tables exist; save sections do not yet.</summary>
    public virtual void AddDependencies(Host host)
    {
    }

    /// <summary>Adds templates under their addresses, effects included.</summary>
    public virtual void AddTemplates(Templates templates)
    {
    }

    /// <summary>Adds save sections. They are loaded, repaired and rolled over in the order of adding.</summary>
    public virtual void AddSaves(DatasaveManager saves)
    {
    }

    /// <summary>Registers services. The saves are loaded, and a service may use those that were registered before it.</summary>
    public virtual void AddServices(Architecture services)
    {
    }

    /// <summary>Adds home buttons and fills the hooks of other features. All services exist.</summary>
    public virtual void Connect(Host host)
    {
    }
}
