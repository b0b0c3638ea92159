namespace Engine;

/// <summary>
/// Notified of the trigger contacts of its object: when one begins, in every later fixed step, and when it ends or
/// one side is disabled. Implement only the methods that you need.
/// </summary>
public interface ITriggerListener
{
    void OnTriggerBegin(Collider other)
    {
    }

    void OnTriggerStay(Collider other)
    {
    }

    void OnTriggerEnd(Collider other)
    {
    }
}
